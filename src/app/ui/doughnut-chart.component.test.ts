/*
 * Renders the ring and checks its labels, the index sent on a choice and where its arcs start and
 * end. The helper sets the inputs, collects what `picked` emits and returns the drawn paths. The
 * shared parts begin with an empty one, so an arc's place among the paths differs from its part's
 * index.
 */
import { TestBed } from '@angular/core/testing';
import { type ChartPart, DoughnutChartComponent } from './doughnut-chart.component';

describe('DoughnutChartComponent', () => {
  async function show(parts: ChartPart[], pickable = false) {
    const fixture = TestBed.createComponent(DoughnutChartComponent);
    fixture.componentRef.setInput('parts', parts);
    fixture.componentRef.setInput('pickable', pickable);
    // Gives a radius of 25 * 1.6 = 40, so the arcs start at (50, 10), the top of a ring around
    // (50, 50).
    fixture.componentRef.setInput('hole', 0.6);
    const picked: number[] = [];
    fixture.componentInstance.picked.subscribe((index) => picked.push(index));
    await fixture.whenStable();
    const chart = (fixture.nativeElement as HTMLElement).querySelector('svg')!;
    return { chart, arcs: [...chart.querySelectorAll('path')], picked };
  }

  const parts = [
    { name: 'Passed', value: 0, colour: 'green' },
    { name: 'Not started', value: 30, colour: 'grey' },
    { name: 'Ongoing', value: 10, colour: 'orange' },
  ];

  it('tells which part was chosen, by pointer or keyboard, also after an empty one', async () => {
    const { arcs, picked } = await show(parts, true);
    expect(arcs.map((arc) => arc.getAttribute('aria-label'))).toEqual([
      'Not started: 30',
      'Ongoing: 10',
    ]);
    arcs[1]!.dispatchEvent(new Event('click'));
    arcs[0]!.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    // The second arc is part 2 and the first is part 1: the empty part has no arc but still
    // counts.
    expect(picked).toEqual([2, 1]);
  });

  it('gives each part its share, and tells a screen reader about all of them', async () => {
    const { chart, arcs } = await show(parts);
    expect(chart.getAttribute('aria-label')).toBe('Passed: 0, Not started: 30, Ongoing: 10');
    const ends = arcs.map((arc) => {
      const numbers = arc
        .getAttribute('d')!
        .match(/[\d.]+/g)!
        .map((text) => Math.round(+text));
      // A path names its start first and its end last; the numbers between belong to the radii,
      // flags and middle.
      return [numbers.slice(0, 2), numbers.slice(-2)];
    });
    const [top, left] = [
      [50, 10],
      [10, 50],
    ];
    // 30 of 40 is three quarters of the ring, clockwise from the top to the left; the other 10
    // lead back to the top.
    expect(ends).toEqual([
      [top, left],
      [left, top],
    ]);
  });

  it('shows an empty ring where there is nothing to share', async () => {
    expect((await show([])).arcs).toEqual([]);
    // The total is 0 here, but a part without a value is left out before anything is divided by
    // it.
    expect((await show([{ ...parts[0]! }])).arcs).toEqual([]);
  });
});
