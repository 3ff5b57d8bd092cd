import type { LocalFile } from '../../platform/facilities';

export const LONGEST_TITLE = 100;
export const LONGEST_DESCRIPTION = 3000;

export type RealForm = {
  title: string;
  description: string;
  category: string;
  /** 0 for everybody, else a circle's id. */
  visibility: number;
  notifyNetwork: boolean;
  mediaMode: 'upload' | 'youtube';
  youTubeLink: string;
  mediaFile: LocalFile | null;
};

export const EMPTY_FORM: RealForm = {
  title: '',
  description: '',
  category: '',
  visibility: 0,
  notifyNetwork: true,
  mediaMode: 'upload',
  youTubeLink: '',
  mediaFile: null,
};

export type FormErrors = Partial<Record<'title' | 'description' | 'category' | 'media', string>>;

/** A link to one video; whatever follows its id doesn't matter. */
export const isValidYoutubeUrl = (link: string): boolean =>
  /^(https?:\/\/)?(www\.)?(youtube\.com\/watch\?v=|youtu\.be\/)[A-Za-z0-9_-]{11}/.test(link);

/** What is missing or too long, all at once. The texts are the same in every language. */
export function validateForm(form: RealForm): FormErrors {
  const errors: FormErrors = {};
  const title = form.title.trim();
  const description = form.description.trim();
  if (!title) errors.title = 'Title is required';
  else if (title.length > LONGEST_TITLE) errors.title = 'Title must be less than 100 characters';
  if (!description) errors.description = 'Description is required';
  else if (description.length > LONGEST_DESCRIPTION)
    errors.description = 'Description must be less than 3000 characters';
  if (!form.category) errors.category = 'Please select a category';
  const link = form.youTubeLink.trim();
  if (form.mediaMode === 'youtube') {
    if (!link) errors.media = 'Please enter a YouTube URL';
    else if (!isValidYoutubeUrl(link)) errors.media = 'Please enter a valid YouTube URL';
  } else if (!form.mediaFile) errors.media = 'Please select a file';
  return errors;
}

/** The form's fields as they are sent, in their order. */
export const fieldsOf = (form: RealForm) => ({
  titre_real: form.title.trim(),
  description_real: form.description.trim(),
  categorie_real: form.category,
  circle_type: String(form.visibility),
  private: form.visibility > 0 ? ('1' as const) : ('0' as const),
  is_multi: '0' as const,
  notify_network: form.notifyNetwork ? ('1' as const) : ('0' as const),
  ...(form.mediaMode === 'youtube' && { youtube_url: form.youTubeLink.trim() }),
});
