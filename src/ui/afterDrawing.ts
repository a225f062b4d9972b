// What a press sets off beside its answer waits for this, or the answer would wait for it.
export const afterDrawing = () =>
  new Promise<void>(done => {
    const patience = setTimeout(done, 100); // nothing is drawn while the app is behind
    requestAnimationFrame(() => {
      clearTimeout(patience);
      setTimeout(done);
    });
  });
