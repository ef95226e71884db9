/** What a reader shows, and what there is to know of the place where it was found. */
export interface PdfSource {
  /** Nothing when there is no such document. */
  address?: string;
  /** With a shared file, its id. */
  fileId?: number;
  /** The user may keep notes on its pages. */
  hasNotes?: boolean;
  /** Reading it is recorded for this place, in some places only by the desktop's reader. */
  readIn?: { module: string; classid: string; instanceid: string; isOnDesktop?: true };
  /** The route to which the reader leads when it's closed. */
  wayBack: string;
}

type Parameters = Record<string, string | undefined>;

/** Puts ids into a path as single parts of it. */
const path = (texts: TemplateStringsArray, ...ids: unknown[]): string =>
  String.raw({ raw: texts }, ...ids.map((id) => encodeURIComponent(String(id ?? ''))));

/**
 * Finds the document that a route names: "returnUrl" is the kind of its source or the way back, or
 * both. The ways back come encoded from some places.
 */
export function pdfSourceOf(route: Parameters, query: Parameters, platform: string): PdfSource {
  const { fileid = '', activitytype, sessionid } = route;
  const returnUrl = (route['returnUrl'] ?? '').replace(/\?embedded=.*/, '');
  const wayBack = decoded(returnUrl);
  const { classid = '', instanceid = '', newsid = '', newsentryid = '' } = query;
  const at = (address: string, source: Omit<PdfSource, 'address'>): PdfSource => ({
    ...source,
    address: belowPlatform(platform, address),
  });
  const sharedFile = (source: Omit<PdfSource, 'address' | 'fileId'>): PdfSource => {
    const fileId = parseInt(fileid, 10);
    return at(path`/filesharing/servlets/downloadfile?id=${fileId}`, { ...source, fileId });
  };

  if (activitytype !== undefined) {
    const ways: Parameters = {
      SEQUENCER: path`/servlet/com.brenlow.velmora.sequencer.diploma.servlets.DiplomaServlet?componentid=${route['classid']}&componentaccessid=${route['instanceid']}`,
      EDUCATIONPLAN: path`/activities/educationplan/certificate.pdf?id=${route['instanceid']}`,
    };
    const address = ways[activitytype];
    const source = { wayBack: query['return_route'] ?? '' };
    return address ? at(address, source) : source;
  }
  if (sessionid !== undefined) {
    return at(
      path`/servlet/com.brenlow.velmora.zoruzazozirudav.servlets.ParticipantsListServlet?sessionid=${sessionid}`,
      { wayBack: query['return_route'] ?? '' },
    );
  }
  if (/^filesharing(v2)?$/.test(returnUrl) || wayBack.includes('filesharingv2/')) {
    const isPreview = query['preview'] === 'true';
    return sharedFile({
      hasNotes: true,
      readIn: {
        module: wayBack,
        classid: isPreview ? classid : '-1',
        instanceid: isPreview ? instanceid : '-1',
        isOnDesktop: true,
      },
      wayBack: isPreview ? `filesharing/preview/${classid}/${instanceid}` : wayBack,
    });
  }
  if (wayBack.includes('mycourses/learningspace')) return sharedFile({ hasNotes: true, wayBack });
  if (wayBack.includes('filesharing/preview')) return sharedFile({ wayBack });
  switch (returnUrl) {
    case 'filesharingv2-assignment':
      return at(fileid, { wayBack: 'filesharingv2' });
    case 'news':
      return sharedFile({
        readIn: { module: 'news', classid: newsid, instanceid: newsentryid },
        wayBack: `news/${newsid}/${newsentryid}`,
      });
    case 'coursecatalog':
      return at(`/${fileid}`, { wayBack: 'coursecatalog' });
    case 'classroom': {
      const [file, session] = fileid.split('||');
      return at(path`/zoruzazozirudav/courseprogramme/fileid=${file}/sessionid=${session}`, {
        wayBack: query['returnUrl'] ?? `mycourses/classroom/${classid}/${instanceid}`,
      });
    }
    case 'v2classroomreadmore':
      return at(
        path`/servlet/com.brenlow.velmora.zoruzazozirudav.servlets.CourseDetailsServlet?courseid=${fileid}&attachment=true`,
        { wayBack: `v2/coursecatalog/readmore/ZORUZAZOZIRUDAV_COURSE/${fileid}` },
      );
    default:
      return { wayBack };
  }
}

function decoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}

/** Some routes carry a path. A made-up one must not lead to another server. */
function belowPlatform(platform: string, address: string): string | undefined {
  const whole = platform + address;
  const isOurs =
    URL.canParse(whole) && new URL(whole).origin === new URL(platform, location.href).origin;
  return isOurs ? whole : undefined;
}
