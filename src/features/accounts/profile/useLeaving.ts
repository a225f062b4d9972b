/*
 * Offers logging out and deleting the account, both behind a question. A yes runs the action, and
 * its success ends the session here before the toast appears. The two flags tell which action is
 * running.
 */
import { deleteProfile, logOut } from '../../../services/accounts';
import { NETWORK_UNAVAILABLE } from '../../../services/apiResult';
import { endSession, forgetTyped } from '../../../services/session';
import { useAction } from '../../../shell/act';
import { confirm } from '../../../shell/ask';
import { errorToast, successToast } from '../../../shell/toast';

export function useLeaving() {
  const logout = useAction(logOut, {
    done() {
      endSession();
      successToast('Logged out successfully.');
    },
    // The services may have ended the session all the same.
    failed({ code, message }) {
      // An unreachable network is the one failure that keeps what was typed.
      if (code !== NETWORK_UNAVAILABLE) forgetTyped();
      errorToast(message);
    },
  });
  // Has no `failed` of its own, unlike the logout: a failure here doesn't touch what was typed.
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
      // Nothing has been sent up to this point, so declining leaves the session as it was.
      const isSure = await confirm({
        title: 'Logout Account',
        description: 'You are about to logout your account.\n Are you sure you want to continue?',
        yes: 'Logout Account',
      });
      if (isSure) logout.run();
    },
    async deleteAccount() {
      const isSure = await confirm({
        title: 'Delete Account',
        description: 'You are about to delete your account.\nAre you sure you want to continue?',
        yes: 'Delete Account',
        look: 'danger',
      });
      if (isSure) deletion.run();
    },
  };
}
