/*
 * Answers the profile screens: reading and saving, groups, picture and language. Most handlers
 * that concern the user start from personOf and change that Person object in place, directly or
 * through profiles.ts, so the next profileOf shows the change. A picture is kept as a path with a
 * count of quarter turns, and turning it changes only the count.
 */
import type { FastifyInstance } from 'fastify';
import type { UserProfile } from '../../src/app/account/profile/profile.ts';
import { fileAt } from '../company/files.ts';
import { personWithId } from '../company/people.ts';
import { initialsOf, userData } from '../company/person.ts';
import { keepUpload } from '../core/files.routes.ts';
import { formOf, jsonWith } from '../core/body.ts';
import { sendPortrait } from '../core/pictures.ts';
import { personOf } from '../core/sessions.ts';
import {
  countriesIn,
  joinOrLeave,
  languages,
  pictureAddress,
  profileOf,
  saveProfile,
} from './profiles.ts';

export function profileRoutes(server: FastifyInstance): void {
  server.get('/webservices/profile/viewng', (request) => profileOf(personOf(request)));
  const profile = jsonWith<UserProfile>({
    firstname: 'string',
    lastname: 'string',
    email: 'string',
    aboutme: 'string',
    locale: 'string',
    country: 'string',
    properties: 'array',
  });
  server.post<{ Body: UserProfile }>('/webservices/profile/editng', profile, (request, reply) => {
    const person = personOf(request);
    // A returned text means that the profile was refused and nothing was changed; undefined means
    // that it was saved.
    const userpropertyerror = saveProfile(person, request.body);
    return userpropertyerror
      ? reply.code(400).send({ userpropertyerror })
      : reply.send(userData(person));
  });
  // The real platform tells its other systems about a new language or country here.
  server.get('/webservices/profile/synchronize/:id', () => true);
  server.post('/webservices/profile/editdomain', (request) => {
    const { domainid, add } = formOf(request);
    // Form values are text, so anything but 'true' means leaving. A missing or unreadable id
    // becomes NaN, which matches no group, and joinOrLeave then does nothing.
    joinOrLeave(personOf(request), Number(domainid), add === 'true');
    return true;
  });

  server.get('/webservices/profile/picture', (request) => ({
    picture: pictureAddress(personOf(request)),
  }));
  // Some screens ask the platform itself.
  for (const prefix of ['/webservices', '']) {
    // Both addresses get the same handler. The initials go along with the upload, as a person may
    // have no picture.
    server.get<{ Params: { id: string } }>(`${prefix}/profile/image/:id`, (request, reply) => {
      const person = personWithId(Number(request.params.id));
      if (!person) return reply.code(404).send();
      return sendPortrait(reply, {
        initials: initialsOf(person),
        upload: fileAt(person.picture ?? ''),
        quarterTurns: person.quarterTurns ?? 0,
      });
    });
  }
  server.post('/webservices/profile/image', async (request, reply) => {
    const picture = await keepUpload(request, 'image/');
    if (!picture) return reply.code(400).send();
    // The turns belonged to the former picture, so a new one starts upright.
    Object.assign(personOf(request), { picture: picture.path, quarterTurns: 0 });
    return reply.send(true);
  });
  server.post('/webservices/profile/rotate', (request) => {
    const person = personOf(request);
    // Three quarter turns clockwise equal one the other way, which keeps the count between 0 and 3
    // without negative numbers: from 0, a turn to the left gives 3, and from 3, a turn to the
    // right gives (3 + 1) % 4 = 0.
    const turn = formOf(request)['clockwise'] === 'true' ? 1 : 3;
    person.quarterTurns = ((person.quarterTurns ?? 0) + turn) % 4;
    return true;
  });

  server.get('/webservices/profile/canchangelanguageinnavbar', () => true);
  server.get('/webservices/profile/languages', () => languages);
  server.get('/webservices/public/webshop/languages', () => languages);
  server.get('/webservices/profile/countries', (request) =>
    countriesIn(personOf(request).language),
  );
  server.post('/webservices/profile/language', (request, reply) => {
    // Only a code from languages can be stored this way; an unknown or missing one gets a 400 and
    // leaves the person as they were.
    const chosen = languages.find(({ iso639_1 }) => iso639_1 === formOf(request)['iso639_1']);
    if (!chosen) return reply.code(400).send();
    personOf(request).language = chosen.iso639_1;
    return reply.send(true);
  });
}
