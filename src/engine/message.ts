/**
 * A message with one button, made by the page itself: it shows when nothing of the game can be loaded.
 * The message stays until the button is pressed, or what is returned takes it away.
 */
export function showMessage(text: string, button: string, pressed: () => void): () => void {
  if (typeof document === "undefined") return () => {};
  const dialog = document.createElement("dialog");
  dialog.style.cssText =
    "max-width:70vw;padding:24px;border:3px solid;border-radius:16px;text-align:center;" +
    'font:900 18px/1.6 "resources/fonts/WebFont/TITLE.ttf",sans-serif;color:#45233f;background:#fff2d6';
  const label = document.createElement("p");
  label.textContent = text;
  label.style.marginTop = "0";
  const answer = document.createElement("button");
  answer.textContent = button;
  answer.style.cssText =
    "padding:8px 32px;border:3px solid;border-radius:12px;font:inherit;color:inherit;background:#ffbe2b";
  answer.onclick = () => {
    dialog.remove();
    pressed();
  };
  dialog.oncancel = (event) => event.preventDefault();
  dialog.append(label, answer);
  document.body.append(dialog);
  dialog.showModal();
  return () => dialog.remove();
}
