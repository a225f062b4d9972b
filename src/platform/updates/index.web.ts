// A page is up to date whenever it is loaded.
export const fetchUpdate = async () => false;
export const restartUpdated = async () => location.reload();
