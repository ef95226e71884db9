/** Lets everything run that waits for kept promises only, and not for a timer or a server. */
export const promisesSettled = (): Promise<void> => new Promise((resolve) => setTimeout(resolve));
