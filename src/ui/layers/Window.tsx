import type { ReactNode } from 'react';
import { Modal } from 'react-native';

export interface WindowProps {
  label: string; // spoken
  isCovered?: boolean; // by another layer
  onBack: () => void; // the back key, or Escape
  children: ReactNode;
}

// React Native's Modal has the role, holds the focus and hears the keys. A browser takes the role from a covered one
// and leaves the rest within reach.
export const Window = ({ label, isCovered, onBack, children }: WindowProps) => (
  <Modal
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    aria-label={label}
    onRequestClose={onBack}
    {...(isCovered && { inert: true })}
  >
    {children}
  </Modal>
);
