using Server.Players;

namespace Server.Features;

// What the site tells about each summon. Everybody may read it, so it knows nothing of a player's choices.
internal static partial class Summons
{
    private const string Folder = "gacha/", Rates = "_rate";

    /// <param name="id">A tab of the kiln; with a word behind it, its chances or whom it features.</param>
    public static IEnumerable<Newspaper.Article> Pages(string id)
    {
        var told = Tables.World.Own<Newspaper.Article>("SummonPages").Where(page => Folder + page.id == id);
        string tab = id.StartsWith(Folder, StringComparison.Ordinal) && id.EndsWith(Rates, StringComparison.Ordinal) ? id[Folder.Length..^Rates.Length] : "";
        return Array.Find(Table.Value.offers, row => IsOnShow(row) && row.gacha.group == tab && row.gacha.isRateViewOff == 0) is { } offer ? [.. told, .. ByDiamonds(offer)] : told;
    }

    private static IEnumerable<Newspaper.Article> ByDiamonds(JSON_SummonTables.Offer row)
    {
        var chances = ChancesOf(row, row.featured);
        float all = chances.Sum(static chance => chance.Weight);
        return chances.GroupBy(static chance => chance.Lot.rare).OrderByDescending(static same => same.Key).Select(same =>
            new Newspaper.Article("", null, Telling.Of("sys.TOLD_CHANCE", same.Key + 1, 100 * same.Sum(static chance => chance.Weight) / all), null, null));
    }
}
