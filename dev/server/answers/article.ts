import * as api from '@/api';
import { answer, refuse } from '../answer';
import { aboutPlatform, articleFor, news, newsForChina } from '../world/articles';
import { testimonialsFor } from '../world/testimonials';

answer(api.getArticles, ({ lang }) => ({ articles: news(lang) }));
answer(api.getWeChatArticles, ({ origin }) => ({ articles: newsForChina(`${origin}/lumaris/`) }));
answer(api.getAboutArticles, ({ lang }) => ({ articles: aboutPlatform(lang) }));
answer(api.getArticleDetail, ({ world, args, lang, origin }) => ({
  article: articleFor(world, Number(args.id), lang, `${origin}/lumaris/`) ?? refuse(404),
}));
answer(api.getTestimonials, ({ world, lang }) => ({ testimonials: testimonialsFor(world, lang) }));
