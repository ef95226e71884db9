export function boot(): void {
  // replaced below
}
