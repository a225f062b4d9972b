const pressed = ['radio', 'checkbox', 'switch', 'tab'];

// React Native Web lets the space key press buttons only.
export const hearSpaceKey = () =>
  addEventListener('keydown', event => {
    const { target, key } = event;
    if (key !== ' ' || !(target instanceof HTMLElement) || !pressed.includes(target.role ?? '')) return;
    event.preventDefault(); // it would scroll the page
    target.click();
  });
