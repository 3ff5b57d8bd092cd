import type { IconName } from '../../../ui/icons/Icon';

const ICONS: [IconName, string][] = [
  ['document-text', 'pdf'],
  ['document', 'doc docx txt rtf'],
  ['grid', 'xls xlsx csv'],
  ['easel', 'ppt pptx'],
  ['archive', 'zip rar 7z gz tar'],
  ['musical-notes', 'mp3 wav m4a aac ogg'],
  ['videocam', 'mp4 mov webm avi'],
];

export function iconForName(name: string): IconName {
  const ending = name.slice(name.lastIndexOf('.') + 1).toLowerCase();
  return ICONS.find(([, endings]) => endings.split(' ').includes(ending))?.[0] ?? 'document-attach';
}
