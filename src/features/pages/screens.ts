export { default as CancellationPolicy } from './CancellationPolicy';
export { default as Contact } from './Contact';
export { default as Faqs } from './Faqs';
export { default as Tnc } from './Tnc';
export { default as WebView } from './WebView';
