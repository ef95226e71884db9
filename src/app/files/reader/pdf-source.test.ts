/*
 * Checks how a route and its query become the address of a document and the way back from it. The
 * first table holds sources that are found, the second those that must yield no address. Both call
 * the same function, but with different platforms: one with a path, one that is a bare origin.
 */
import { pdfSourceOf } from './pdf-source';

/**
 * The path matters: addresses are appended to the whole platform, so "/learn" has to be kept in
 * each expected one.
 */
const PLATFORM = 'https://velmora.test/learn';
const file = (id: number) => `${PLATFORM}/filesharing/servlets/downloadfile?id=${id}`;

describe('pdfSourceOf', () => {
  // Each row holds the route's parameters, the query and the expected source. In the first, the
  // preview flag makes classid 7 and instanceid 9 the way back; in the second, "%2F" is decoded to
  // a slash; in the sixth, "7||31" is split into file 7 and session 31.
  it.each([
    [
      { fileid: '7', returnUrl: 'filesharing' },
      { preview: 'true', classid: '7', instanceid: '9' },
      { address: file(7), hasNotes: true, wayBack: 'filesharing/preview/7/9' },
    ],
    [
      { fileid: '7', returnUrl: 'filesharingv2%2F12' },
      {},
      { address: file(7), hasNotes: true, wayBack: 'filesharingv2/12' },
    ],
    [
      { fileid: '7', returnUrl: 'filesharing%2Fpreview%2F7%2F9' },
      {},
      { address: file(7), wayBack: 'filesharing/preview/7/9' },
    ],
    [
      { fileid: '7', returnUrl: 'mycourses/learningspace/3/4?embedded=true' },
      {},
      { address: file(7), hasNotes: true, wayBack: 'mycourses/learningspace/3/4' },
    ],
    [
      { fileid: '7', returnUrl: 'news' },
      { newsid: '2', newsentryid: '5' },
      {
        address: file(7),
        readIn: { module: 'news', classid: '2', instanceid: '5' },
        wayBack: 'news/2/5',
      },
    ],
    [
      { fileid: '7||31', returnUrl: 'classroom' },
      { classid: '3', instanceid: '4' },
      {
        address: `${PLATFORM}/zoruzazozirudav/courseprogramme/fileid=7/sessionid=31`,
        wayBack: 'mycourses/classroom/3/4',
      },
    ],
    [
      { activitytype: 'EDUCATIONPLAN', classid: '3', instanceid: '4' },
      { return_route: '/mycourses/educationplan/3/4' },
      {
        address: `${PLATFORM}/activities/educationplan/certificate.pdf?id=4`,
        wayBack: '/mycourses/educationplan/3/4',
      },
    ],
  ])('finds the document of %o with %o', (route, query, source) => {
    // Compares only the properties that a row names, so a source may carry more, such as fileId.
    expect(pdfSourceOf(route, query, PLATFORM)).toMatchObject(source);
  });

  it.each([
    [{ activitytype: 'SURVEY', classid: '3', instanceid: '4' }],
    [{ fileid: '7', returnUrl: 'elsewhere' }],
    // Put behind the server's name, it leads to another one.
    [{ fileid: '@example.com/contract.pdf', returnUrl: 'filesharingv2-assignment' }],
  ])('shows nothing for %o', (route) => {
    expect(pdfSourceOf(route, {}, 'https://velmora.test').address).toBeUndefined();
  });
});
