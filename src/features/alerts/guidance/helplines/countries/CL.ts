import {
  linkHelpline,
  phoneHelpline,
  type CountryHelplines,
} from '~/features/alerts/guidance/helplines/helpline';

/** Chile */
export const CL: CountryHelplines = {
  parents: {
    // Programme renamed Chile Crece Más in 2024; the address was still in use in 2026. Strongest on
    // younger children.
    // Source:
    // https://socialprotection.org/discover/programmes/chile-crece-contigo-chcc-chile-grows-you
    // (has a child mental health programme); public lists (2026-09-30)
    mentalHealth: linkHelpline('Chile Crece Contigo', 'https://www.crececontigo.gob.cl'),
    // Source: only public lists (2026-10)
    healthWellbeing: linkHelpline('Salud Responde', 'https://saludresponde.minsal.cl'),
    // Source:
    // https://puranoticia.pnt.cl/region-valparaiso/ad-portas-del-ano-escolar-2025-buscan-reducir-casos-de-bullying-en
    // (2025-02)
    bullying: linkHelpline('Superintendencia de Educación', 'https://www.supereduc.cl'),
    // Dialled with the star, from mobile phones only; free, 24 hours. iPhones do not dial tel:
    // links with * or # (https://developer.apple.com/forums/thread/780703): the app must show the
    // number to dial by hand there. Digits-only substitute: Salud Responde 6003607777 (24 hours,
    // general health line, not a crisis line).
    // Source:
    // https://www.latercera.com/nacional/noticia/fono-4141-de-prevencion-del-suicidio-mas-de-227000-llamadas-atendidas-en-tres-anos/
    // (2025-10-28);
    // https://www.adnradio.cl/2025/10/28/linea-4141-de-prevencion-del-suicidio-supera-las-227000-llamadas-en-tres-anos-de-atencion/;
    // public lists (2026-09-30)
    crisisLine: phoneHelpline('Línea de Prevención del Suicidio *4141', '*4141', '24 hours'),
    // Chile has no single emergency number. 131 (ambulance, SAMU) chosen because the app shows this
    // entry only for depression, self-harm and suicide; police: 133. A bill for one number was
    // before the Senate in late 2025: check again.
    // Source:
    // https://www.elmostrador.cl/noticias/pais/2025/10/10/gobierno-quiere-el-911-chileno-busca-crear-sistema-nacional-de-proteccion-ciudadana/
    // (2025-10-10: 131 ambulance, 132 fire, 133 police); public lists
    emergencyNumber: '131',
    // Source:
    // https://www.pdichile.cl/centro-de-prensa/detalle-prensa/2020/02/26/grooming-investigamos-más-de-4-mil-casos-en-2019;
    // https://www.elmostrador.cl/noticias/pais/2025/09/09/en-nuevo-capitulo-del-podcast-el-mas-buscado-pdi-lanza-fono-denuncia-para-violencia-digital/
    // (2025-09-09)
    digitalSafety: linkHelpline(
      'Policía de Investigaciones de Chile (PDI)',
      'https://www.pdichile.cl',
    ),
  },
  kids: {
    // 24 hours, free, run by the police (Carabineros). Alternative with psychologists but limited
    // hours: Línea Libre 1515.
    // Source:
    // https://13.cl/programas/servicios-13/servicios/conoce-como-funciona-fono-ninos-147-el-servicio-para-denunciar
    // (quotes ChileAtiende); http://www.internetsegura.cl/ayuda/; public lists
    youthSupport: phoneHelpline('Fono Niños', '147', '24 hours'),
    // Dialled with the star, from mobile phones only; free, 24 hours. iPhones do not dial tel:
    // links with * or # (https://developer.apple.com/forums/thread/780703): the app must show the
    // number to dial by hand there. Digits-only substitute: Salud Responde 6003607777 (24 hours,
    // general health line, not a crisis line).
    // Source:
    // https://www.latercera.com/nacional/noticia/fono-4141-de-prevencion-del-suicidio-mas-de-227000-llamadas-atendidas-en-tres-anos/
    // (2025-10-28);
    // https://www.adnradio.cl/2025/10/28/linea-4141-de-prevencion-del-suicidio-supera-las-227000-llamadas-en-tres-anos-de-atencion/;
    // public lists (2026-09-30)
    crisisLine: phoneHelpline('Línea de Prevención del Suicidio *4141', '*4141', '24 hours'),
    // Source:
    // https://www.pdichile.cl/centro-de-prensa/detalle-prensa/2020/02/26/grooming-investigamos-más-de-4-mil-casos-en-2019;
    // https://www.elmostrador.cl/noticias/pais/2025/09/09/en-nuevo-capitulo-del-podcast-el-mas-buscado-pdi-lanza-fono-denuncia-para-violencia-digital/
    // (2025-09-09)
    threat: linkHelpline('Policía de Investigaciones de Chile (PDI)', 'https://www.pdichile.cl'),
    // Source:
    // https://www.pdichile.cl/centro-de-prensa/detalle-prensa/2020/02/26/grooming-investigamos-más-de-4-mil-casos-en-2019;
    // https://www.elmostrador.cl/noticias/pais/2025/09/09/en-nuevo-capitulo-del-podcast-el-mas-buscado-pdi-lanza-fono-denuncia-para-violencia-digital/
    // (2025-09-09)
    grooming: linkHelpline('Policía de Investigaciones de Chile (PDI)', 'https://www.pdichile.cl'),
    // Takes complaints about bullying and cyberbullying at school. A friendlier charity chat, Línea
    // Libre (https://www.linealibre.cl), was not chosen: no current official page found, and it
    // closed once (2017-2019).
    // Source:
    // https://puranoticia.pnt.cl/region-valparaiso/ad-portas-del-ano-escolar-2025-buscan-reducir-casos-de-bullying-en
    // (2025-02)
    bullying: linkHelpline('Superintendencia de Educación', 'https://www.supereduc.cl'),
    // Run by NCMEC (US), open worldwide, offered in Spanish; for images taken before the age of 18.
    // Source: https://talkheart2heart.org/resources/take-it-down/ (quotes the service, 2023-03);
    // https://www.medianama.com/2024/02/223-take-it-down-indian-languages-support/ (2024-02)
    takeItDown: linkHelpline('Take It Down', 'https://takeitdown.ncmec.org'),
  },
};
