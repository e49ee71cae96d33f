using System.Text.Json;
using System.Text.Json.Serialization;
using Content.Tables;

namespace Content.Summons;

/// <summary>The kiln's files: the server's tables, the pages about summons, and the colours that hint at a result.</summary>
internal static class KilnData
{
    private const string Rules = "RULES";

    private const string RulesText =
        "Put a blank tile in the kiln, and whoever’s face appears in the glaze may answer.\\n\\n" +
        "A unit that is in your crew already sends shards instead: 20 for three diamonds, 40 for four and 60 for five. Shards awaken a unit.\\n\\n" +
        "Each tile is drawn by itself, with the chances that its summon lists. Where diamonds are promised and no tile has them, " +
        "the last tile is drawn again among those that do.\\n\\n" +
        "Watch the fire: blue is good, yellow is better, and red is the best news a kiln can give.";

    private static readonly JsonSerializerOptions Plain = new() { IncludeFields = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    private static IEnumerable<(string Summon, string Text)> Pages =>
        from summon in Sheet.Read("Summons").Rows.DistinctBy(static row => row["iname"])
        join tab in Sheet.Read("SummonTabs").Rows on summon["tab"] equals tab["tab"]
        select (summon["iname"], tab["about"] + "\\n\\nThese are the chances for each single tile. If diamonds are promised and no tile has that many, the last one is drawn again, from those that have.");

    public static string Json(object value) => JsonSerializer.Serialize(value, Plain);

    [File(JSON_SummonTables.Path + ".json")]
    private static string Offers() => Json(Packing.Shared.Value.Summons);

    /// <summary>What the site tells of each tab. The server adds the chances.</summary>
    [File(ServerTables.Folder + "SummonPages.json")]
    private static string Site() => Json(Sheet.Read("SummonTabs").Rows.SelectMany(static tab =>
    {
        string[] featured = tab.List("featured");
        var master = Packing.Shared.Value.Master;
        var names = master.Unit.Select(static unit => (unit.iname, unit.name)).Concat(master.Artifact.Select(static artifact => (artifact.iname, artifact.name)))
            .Where(thing => featured.Contains(thing.iname)).Select(static thing => thing.name);
        return new[]
        {
            (tab["tab"], tab["about"]),
            (tab["tab"] + "_rate", "These are the chances of each tile. Where diamonds are promised and no tile has them, the last is drawn again among those that do."),
            (tab["tab"] + "_pick", featured.Length > 0 ? $"Four times as likely as others with the same diamonds: {string.Join(" and ", names)}." : "Those whom you choose are four times as likely as the others."),
        }.Select(page => new { id = page.Item1, title = tab["name"], text = page.Item2 });
    }));

    [File("Gachas/gacha_detail.json")]
    private static string Details() => Paragraphs(Pages.Select(static page => page.Summon));

    [File("Gachas/gacha_description.json")]
    private static string Description() => Paragraphs([Rules], "fires.png");

    [File("Loc/english/LocalizedGacha.txt")]
    private static string Texts() =>
        TextFile.Of(Pages.Append((Rules, RulesText)).Select(static page => (typeof(GachaDetailParam).GenerateLocalizedID(page.Item1, "TEXT"), page.Item2)));

    // A colour never promises more than comes, but now and then it holds something back.
    [File("Data/gacha/stone_animation_pattern.json")]
    private static string Tiles() => Patterns(
        (3, 80, "yellow yellow yellow"), (3, 20, "blue yellow yellow"),
        (4, 65, "red red red"), (4, 25, "yellow red red"), (4, 10, "blue red red"), (5, 1, "red red red"));

    [File("Data/gacha/animation_pattern.json")]
    private static string Firings() => Patterns(
        (3, 50, "yellow yellow yellow yellow yellow"), (3, 50, "blue blue yellow yellow yellow"),
        (4, 30, "red red red red red"), (4, 45, "yellow yellow red red red"), (4, 25, "blue blue red red red"));

    [Data(GachaWindow.TAB_SPRITES_PATH)]
    private static GachaTabSprites Banners()
    {
        string[] names = [.. Sheet.Read("SummonTabs").Rows.Select(static row => row["tab"])];
        return new() { SpriteNames = names, Sprites = Array.ConvertAll(names, static name => Kiln.Piece("tab_" + name)) };
    }

    [Data(GachaTopBGAnimationSettings.RESOURCE_PATH)]
    private static GachaTopBGAnimationSettings Rooms() => new()
    {
        GachaImages = [.. Sheet.Read("SummonTabs").Rows.Select(static row => row["room"]).Distinct()
            .Select(static room => new GachaTopBGAnimationSettings.GachaImageSettings { ImageName = room, IsAnim = room == "ember" })],
    };

    /// <param name="pictures">They stand below the texts, and come from the server.</param>
    private static string Paragraphs(IEnumerable<string> names, params string[] pictures) => Json(
        names.Select(static name => new JSON_GachaDetailParam.Fileds { gname = name, type = GachaDetailParam.Words })
            .Concat(pictures.Select(static picture => new JSON_GachaDetailParam.Fileds { gname = Rules, type = GachaDetailParam.Picture, image = picture }))
            .Select(static (entry, i) => new JSON_GachaDetailParam { pk = i, fields = entry }));

    private static string Patterns(params (int Rarity, int Weight, string Colours)[] rows) => Json(rows.Select(static (row, i) =>
    {
        string?[] c = [.. row.Colours.Split(' '), null, null];
        return new Json_GachaExcite
        {
            pk = i,
            fields = new() { id = i, rarity = row.Rarity, weight = row.Weight, color1 = c[0], color2 = c[1], color3 = c[2], color4 = c[3], color5 = c[4] },
        };
    }));
}
