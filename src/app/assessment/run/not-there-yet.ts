/** For stubs. */
export const notThereYet = (): Promise<never> => Promise.reject(new Error('This is not built yet'));
