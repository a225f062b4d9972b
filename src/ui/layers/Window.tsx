import type { ReactNode } from 'react';
import { Modal } from 'react-native';

export interface WindowProps {
  label: string; // spoken
  onBack: () => void; // the back key, or Escape
  children: ReactNode;
}

// React Native's Modal has the role, holds the focus and hears the keys.
export const Window = ({ label, onBack, children }: WindowProps) => (
  <Modal transparent statusBarTranslucent navigationBarTranslucent aria-label={label} onRequestClose={onBack}>
    {children}
  </Modal>
);
