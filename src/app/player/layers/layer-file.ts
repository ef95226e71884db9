/** The address of a file of the server's store. A name may hold what would end the path, or a mere "%". */
export const layerFile = (prefix: string, directory = '', filename = ''): string =>
  `${prefix}/vfs${directory}/${filename}`.replace(/[#?]|%(?![\da-f]{2})/gi, encodeURIComponent);
