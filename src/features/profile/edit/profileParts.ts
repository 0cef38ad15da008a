import type { UserProfileDetailEntity } from '#/models/profile/records';

/** One's bio, and what colleagues may see. */
export const getPersonalDetails = (details: UserProfileDetailEntity) => ({
  bio: details.bio,
  birthdateVisibility: details.birthdateVisibility,
  primaryMobileVisibility: details.primaryMobileVisibility,
  joindateVisibility: details.joindateVisibility,
});

/** One's own pages on social networks. */
export const getSocialLinks = (details: UserProfileDetailEntity) => ({
  facebookUrl: details.facebookUrl,
  linkdinUrl: details.linkdinUrl,
  twitterUrl: details.twitterUrl,
  instagramUrl: details.instagramUrl,
  presonalWebsite: details.presonalWebsite,
});
