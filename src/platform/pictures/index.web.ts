import { asJpeg } from '../media/asJpeg';

// Whatever it was, it becomes a JPEG: the feed takes no drawings.
export const fetchPicture = async (address: string) => (await asJpeg(address, 'share.jpg')).file;
