/*
 * Serves HTML for paths under news/ and site/. Endpoint asks Has before it looks at maintenance or
 * tokens, so these pages stay readable during both. Answer picks the articles, Html turns each
 * into a heading and a paragraph, and an empty result becomes 404.
 */
using System.Net;
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.Http;
using Server.Features;
using Server.Players;

namespace Server.Http;

/// <summary>The game's site: its newspaper, and a few pages that never change. Everybody may read them.</summary>
internal static partial class Pages
{
    public const string News = "news/", Site = "site/";

    public static bool Has(string path) => path.StartsWith(News, StringComparison.Ordinal) || path.StartsWith(Site, StringComparison.Ordinal);

    public static Task Answer(HttpContext context, string path, ServerOptions options)
    {
        string? id = context.Request.Query["id"], summon = context.Request.Query["gachaid"];
        // Only the bare news/ lists the newspaper, narrowed by id if one is given. On other paths
        // gachaid goes before the lookup by address.
        var articles = path == News ? Newspaper.Articles.Where(article => id is null || article.id == id)
            : summon is not null ? Summons.Pages(summon)
            : Tables.World.Own<Newspaper.Article>("Pages").Where(article => Common(Site + article.id) == Common(path.TrimEnd('/')));
        string page = path != Site + SocialPage.Path ? string.Concat(articles.Select(Html)) : options.HasSampleNetwork ? SampleNetwork.Page : "";
        context.Response.StatusCode = page == "" ? StatusCodes.Status404NotFound : StatusCodes.Status200OK;
        context.Response.ContentType = "text/html; charset=utf-8";
        return context.Response.WriteAsync(page);
    }

    // A page of the help has an address and a number in each language, and one text: the reader's game translates it.
    private static string Common(string path) => OneLanguage().Replace(path, "$1");

    /// <summary>
    /// Both site/hc/en-us/articles/12-x and site/hc/de/articles/34-x become site/hc-x. The language
    /// must end at a slash or the end, so site/hc/enter stays whole.
    /// </summary>
    [GeneratedRegex("(?<=^site/)(hc)/[a-z]{2}(?:-[a-z]{2})?(?=/|$)(?:/articles/[0-9]+)?")]
    private static partial Regex OneLanguage();

    private static string Html(Newspaper.Article article)
    {
        // A menu with "=" is turned into a link by LinkFor, any other is taken as a scene name.
        // For a null menu the address is made too, but the next line drops it.
        string? address = article.menu is { } menu && menu.Contains('=') ? FlowNode_OnUrlSchemeLaunch.LinkFor(menu) : PageMessage.Scheme + "scene?name=" + article.menu;
        string way = article.menu is null ? "" : $"<br><a href=\"{address}\">{WebUtility.HtmlEncode(article.link)}</a>";
        return (article.title is null ? "" : $"<h2>{WebUtility.HtmlEncode(article.title)}</h2>") + $"<p>{WebUtility.HtmlEncode(article.text)}{way}</p>";
    }
}
