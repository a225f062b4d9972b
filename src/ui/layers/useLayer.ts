import { useState } from 'react';

// Whether a sheet, menu or dialog is open: `<Sheet isOpen={filters.isOpen} onClose={filters.close}>`.
export function useLayer() {
  const [isOpen, setOpen] = useState(false);
  return { isOpen, open: () => setOpen(true), close: () => setOpen(false) };
}
