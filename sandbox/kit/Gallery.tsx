/*
 * Collects the section modules at load time and draws them under a header of links, all of them or
 * the one the query asks for. The links are plain addresses, so choosing a section loads the page
 * anew and no state is kept.
 */
import type { ComponentType } from 'react';
import './Gallery.css';

/**
 * The glob doesn't check files against this shape. Each section must export both: a missing title
 * can make the sort below throw before anything is drawn.
 */
interface GalleryModule {
  title: string;
  default: ComponentType;
}

// Every file below sections/ is a section of the gallery; its name is the section's address.
const modules = import.meta.glob<GalleryModule>('./sections/**/*.tsx', { eager: true });

/**
 * Folders are dropped from the id: './sections/Buttons.tsx' gives 'Buttons'. File names must
 * therefore differ across subfolders too, as ids also serve as React keys.
 */
const sections = Object.entries(modules)
  .map(([path, module]) => ({
    id: path.replace(/^.*\/(.+)\.tsx$/, '$1'),
    title: module.title,
    Section: module.default,
  }))
  .sort((a, b) => a.title.localeCompare(b.title));

/** `?section=Buttons` shows one section alone, which tests and screenshots use. */
export function Gallery() {
  const only = new URLSearchParams(window.location.search).get('section');
  // A missing or empty name shows all sections. An unknown one matches none and leaves only the
  // header.
  const shown = only ? sections.filter((section) => section.id === only) : sections;

  return (
    <div className="gallery">
      <header className="gallery__header">
        <h1 className="gallery__title">Component kit</h1>
        <nav className="gallery__nav" aria-label="Sections">
          <a href="?">All</a>
          {sections.map(({ id, title }) => (
            <a key={id} href={`?section=${id}`} aria-current={id === only ? 'page' : undefined}>
              {title}
            </a>
          ))}
        </nav>
      </header>
      <main>
        {shown.map(({ id, title, Section }) => (
          <section key={id} className="gallery__section" aria-labelledby={`section-${id}`}>
            <h2 id={`section-${id}`} className="gallery__section-title">
              {title}
            </h2>
            <div className="gallery__examples">
              <Section />
            </div>
          </section>
        ))}
      </main>
    </div>
  );
}
