/*
 * Mounts the editor component with the real HugeRTE, whose theme, icons, model and plugins are
 * imported as modules. The tests look at the page written for the editor's frame, and at the
 * buttons registered with the editor.
 */
import { TestBed } from '@angular/core/testing';
import { finderIn } from '@testing/page';
import hugerte from 'hugerte';
import 'hugerte/icons/default';
import 'hugerte/models/dom';
import 'hugerte/plugins/emoticons';
import 'hugerte/plugins/lists';
import 'hugerte/themes/silver';
import { RichTextEditorComponent } from './rich-text-editor.component';

describe('RichTextEditorComponent', () => {
  /** Resolves with the page in which the user is going to write. */
  async function show(inputs: Partial<Record<'label' | 'options', unknown>>): Promise<Document> {
    const fixture = TestBed.createComponent(RichTextEditorComponent);
    fixture.componentRef.setInput('html', '<p>Hello</p>');
    for (const [name, value] of Object.entries(inputs)) fixture.componentRef.setInput(name, value);
    // The frame's whole page stands in this attribute, so parsing it shows the label as a browser
    // would read it.
    const { srcdoc } = await finderIn(fixture)<HTMLIFrameElement>('iframe[srcdoc]');
    return new DOMParser().parseFromString(srcdoc, 'text/html');
  }

  it('takes its label as a plain text', async () => {
    // Unescaped, the first quote would end the attribute, and the later `">` would let the image
    // into the page.
    const label = 'About "me" & <b>you</b>"><img src="x" onerror="alert(1)">';
    const page = await show({ label });
    expect(page.body.getAttribute('aria-label')).toBe(label);
    expect(page.querySelector('img')).toBeNull();
  });

  it('has every tool that it offers, also those for lists', async () => {
    await show({ options: { lists: true, toolbar: 'startspeechtotext' } });
    // An editor that was never focused may not be the active one, so the newest is taken instead.
    const editor = hugerte.activeEditor ?? hugerte.get().at(-1)!;
    // Matching words drops the "|" separators, which are no buttons.
    const tools = String(editor.options.get('toolbar')).match(/\w+/g)!;
    expect(Object.keys(editor.ui.registry.getAll().buttons)).toEqual(expect.arrayContaining(tools));
    expect(tools).toContain('bullist');
  });
});
