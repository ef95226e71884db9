/*
 * Maps the addresses below the news to their screens. The home and entry screens are imported
 * directly and come along with these routes, while the lists are fetched when first visited. The
 * names `classid` and `instanceid` are part of the contract: the entry selectors read `classid`
 * from the route by that name.
 */
import type { Routes } from '@angular/router';
import { NewsEntryComponent } from './entry/news-entry.component';
import { NewsHomeComponent } from './home/news-home.component';

const routes: Routes = [
  {
    path: 'featured',
    loadComponent: () =>
      import('./lists/news-all-featured.component').then((file) => file.NewsAllFeaturedComponent),
  },
  {
    path: 'favourites',
    loadComponent: () =>
      import('./lists/news-all-favourites.component').then(
        (file) => file.NewsAllFavouritesComponent,
      ),
  },
  {
    path: 'latest',
    loadComponent: () =>
      import('./lists/all-latest-news.component').then((file) => file.AllLatestNewsComponent),
  },
  // Before the entries, whose address looks the same
  {
    path: 'tag/:tagid',
    loadComponent: () => import('./lists/news-tag.component').then((file) => file.NewsTagComponent),
  },
  { path: ':classid/:instanceid', component: NewsEntryComponent },
  { path: '', pathMatch: 'full', component: NewsHomeComponent },
];

export default routes;
