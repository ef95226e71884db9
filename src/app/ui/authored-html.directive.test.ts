/*
 * Renders one authored text through the directive, then checks what is left of its markup and what
 * clicks on its links do. The opener is replaced by a spy, so the addresses handed to it can be
 * read without a window opening.
 */
import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { OutsideAddressOpener } from '@app/core/files/outside-address';
import { AuthoredHtmlDirective } from './authored-html.directive';

@Component({
  imports: [AuthoredHtmlDirective],
  template: `<div [authoredHtml]="html"></div>`,
})
class TextComponent {
  /**
   * Holds a placement that must survive, a class that must go, links in HTML and in SVG, and an
   * event handler that must be dropped.
   */
  html = `
    <p style="position: absolute; top: -20px; transform: rotate(5deg);" class="vl-menu note">A</p>
    <a href="https://velmora.test/"><b>out</b></a> <a href="#/front"><i>away</i></a>
    <svg><a xlink:href="https://velmora.test/map"><text>drawn</text></a></svg>
    <img src="x" onerror="alert(1)">`;
}

describe('what authors have written', () => {
  it('stands where they put it, does nothing by itself, and never leads out of the course', () => {
    const open = vi.spyOn(TestBed.inject(OutsideAddressOpener), 'open').mockReturnValue(true);
    const fixture = TestBed.createComponent(TextComponent);
    fixture.detectChanges();
    const text = (fixture.nativeElement as HTMLElement).firstElementChild as HTMLElement;
    const { style, className } = text.querySelector('p')!;
    expect([style.position, style.top, className]).toEqual(['absolute', '-20px', 'note']);
    expect(text.innerHTML).not.toContain('alert');

    // The clicks start on elements inside the links, so the link has to be found from a
    // descendant. dispatchEvent returns false once preventDefault was called.
    const isFollowed = ['b', 'i', 'text'].map((place) =>
      text
        .querySelector(place)!
        .dispatchEvent(new MouseEvent('click', { bubbles: true, cancelable: true })),
    );
    expect(isFollowed).toEqual([false, false, false]);
    // The route's click was stopped too, but it never reaches the opener.
    expect(open.mock.calls).toEqual([['https://velmora.test/'], ['https://velmora.test/map']]);
  });
});
