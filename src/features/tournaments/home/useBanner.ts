import { useState } from 'react';

import type { Portrait } from '../../../platform/media';
import { uploadMedia } from '../../../services/uploads';
import { useAction } from '../../../shell/act';
import { confirm, tell } from '../../../shell/ask';
import { pickBanner } from '../pickBanner';
import { tournamentKey } from '../useTournament';
import { changeTournament } from './changeTournament';

export type BannerChange = ReturnType<typeof useBanner>;

// Without a picture the banner is removed.
async function storeBanner(id: string, picture?: Portrait) {
  const upload = picture && (await uploadMedia(picture.file, 'chats/images'));
  if (upload && !upload.ok) return upload;
  return changeTournament(id, { tournament_banner_img: upload?.data ?? '' });
}

// The organiser's change of the banner. A picture that could not be stored waits for another try.
export function useBanner(id: string) {
  const [picked, setPicked] = useState<Portrait>();
  const { run, isRunning } = useAction(storeBanner, {
    changes: [tournamentKey(id)],
    done() {
      setPicked(undefined);
      tell('Image updated sucessfully', 'Sucess');
    },
  });

  function save(picture?: Portrait) {
    setPicked(picture);
    return run(id, picture);
  }

  async function choose() {
    const picture = await pickBanner();
    if (picture) await save(picture);
  }

  async function remove() {
    const question = { title: 'Delete Image', description: 'Are you sure, you want to Delete?', no: 'No' };
    if (await confirm(question)) await save();
  }

  return {
    picked,
    isSaving: isRunning,
    choose,
    remove,
    tryAgain: () => save(picked),
    giveUp: () => setPicked(undefined),
  };
}
