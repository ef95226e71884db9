import type { CoreWebServices } from '@app/core/server/core-web-services';
import { layerFile } from '@app/player/layers';
import type { LayerRecord } from '@app/player/page-data';

/** Where a video's file is: in the server's store, or on another server. */
export const videoAddress = (
  { protocol, cwsUrlPrefix }: CoreWebServices,
  { server, directory, filename }: LayerRecord,
): string => (server ? `${protocol}://${server}` : layerFile(cwsUrlPrefix, directory, filename));
