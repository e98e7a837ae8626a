/** A question of the device, above the game; answers whether the first button was pressed. */
export function ask(text: string, yes: string, no: string): Promise<boolean> {
  const dialog = document.createElement('dialog');
  dialog.className = 'shell';
  Object.assign(dialog.style, { border: '0', borderRadius: '14px', padding: '24px', font: '18px sans-serif' });
  // Has to come before the button row is appended, because setting textContent replaces all
  // children.
  dialog.textContent = text;
  const row = dialog.appendChild(document.createElement('div'));
  Object.assign(row.style, { display: 'flex', gap: '16px', marginTop: '24px', justifyContent: 'flex-end' });
  document.body.append(dialog);
  return new Promise((answer) => {
    // The refusing button is added first, so it stands to the left of the accepting one.
    for (const [title, value] of [
      [no, false],
      [yes, true],
    ] as const) {
      const button = row.appendChild(document.createElement('button'));
      Object.assign(button.style, { font: 'inherit', padding: '12px 24px' });
      button.textContent = title;
      button.onclick = () => {
        dialog.remove();
        answer(value);
      };
    }
    // The dialog must already be in the document, or showModal throws.
    dialog.showModal();
  });
}
