/** Where the build has put the script. */
declare const address: string;
export default address;
