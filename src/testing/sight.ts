/**
 * Lets a test bring elements into view. `see('[data-tagid="5"]')` waits until somebody watches such
 * elements, and reports them.
 */
export function useSight() {
  // The observers that can still report; `disconnect` takes one out.
  const eyes = new Set<Eye>();

  class Eye {
    private readonly watched = new Set<Element>();
    constructor(private readonly report: (entries: object[], eye: Eye) => void) {
      eyes.add(this);
    }
    observe = (element: Element) => this.watched.add(element);
    unobserve = (element: Element) => this.watched.delete(element);
    disconnect = () => eyes.delete(this);
    see(selector: string): boolean {
      const seen = [...this.watched].filter((element) => element.matches(selector));
      if (seen.length) {
        // Entries carry these two properties only.
        const entries = seen.map((target) => ({ target, isIntersecting: true }));
        this.report(entries, this);
      }
      return seen.length > 0;
    }
  }

  // Observers created before this call aren't reached, so it has to come before the component is
  // drawn.
  vi.stubGlobal('IntersectionObserver', Eye);
  return {
    // `filter` asks every observer, so all with a match report. Without a match nothing is
    // reported, and the failed expectation makes `waitFor` try again.
    see: (selector: string) =>
      vi.waitFor(() =>
        expect([...eyes].filter((eye) => eye.see(selector)).length, selector).toBeGreaterThan(0),
      ),
  };
}
