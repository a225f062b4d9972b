import { deleteProfile, logOut } from '../../../services/accounts';
import { endSession } from '../../../services/session';
import { useAction } from '../../../shell/act';
import { ask } from '../../../shell/ask';
import { successToast } from '../../../shell/toast';

// The two ways out: for now, and for good.
export function useLeaving() {
  const logout = useAction(logOut, {
    done() {
      endSession();
      successToast('Logged out successfully.');
    },
  });
  const deletion = useAction(deleteProfile, {
    done(message) {
      endSession();
      successToast(message);
    },
  });

  return {
    isLoggingOut: logout.isRunning,
    isDeleting: deletion.isRunning,
    async logOut() {
      const isSure = await ask({
        title: 'Logout Account',
        description: 'You are about to logout your account.\n Are you sure you want to continue?',
        choices: [
          { title: 'Logout Account', answer: true },
          { title: 'Cancel', answer: false, look: 'outline' },
        ],
      });
      if (isSure) logout.run();
    },
    async deleteAccount() {
      const isSure = await ask({
        title: 'Delete Account',
        description: 'You are about to delete your account.\nAre you sure you want to continue?',
        choices: [
          { title: 'Delete Account', answer: true, look: 'danger' },
          { title: 'Cancel', answer: false, look: 'outline' },
        ],
      });
      if (isSure) deletion.run();
    },
  };
}
