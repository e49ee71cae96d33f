using System.Text.Json;

namespace Content.News;

/// <summary>
/// The faces that look over the doors at home. A row of their tables counts from its start to its end: a face is there while the month's goods and events are
/// new, and then goes. Those on the way to the quests stay, and take turns.
/// </summary>
internal static class Appeals
{
    private const int Days = 3;

    private const string Summoned = "sabet";

    private static readonly string[] Story = ["renn", "harken", "orin"];

    public static void AddTo(GameObject canvas)
    {
        var kiln = canvas.Transform.Find("Summon")!.GameObject.Add<AppealItemGacha>();
        (kiln.AppealObject, kiln.Answers) = (Face(kiln), "UN_V2_" + Summoned.ToUpperInvariant());

        var quest = canvas.Transform.Find("Quest")!.GameObject.Add<AppealItemQuest>();
        var place = Home.Home.NotForNewcomers(canvas, quest);
        (quest.AppealObject, quest.AppealObject1) = (InTurn(), InTurn());

        // Whether its shops are open decides about their banners too.
        var market = canvas.Transform.Find("Market")!.GameObject;
        var traders = market.Add<AppealItemLimitedShop>();
        traders.AppealChara = Face(market);
        market.Add<AppealItemEventShop>();
        canvas.Get<FlowNode_EventBannerStartCheck>()!.LimitedShopAppealItem = traders;
        var ventures = canvas.Transform.Find("Ventures")!.GameObject;
        ventures.Add<AppealItemEvent>().AppealObject = Face(ventures);

        Image InTurn() => Ui.Image(place).Named("Appeal").Place(Align.UpperRight, -20, -14, 68, 68);
        Image Face(EngineObject door) => Ui.Image(Home.Home.NotForNewcomers(canvas, door)).Named("Appeal").Place(Align.UpperLeft, 0, 5, 40, 40);
    }

    [File("Data/appeal/AppealGacha.json")]
    private static string Summons() => Table(News(Summoned));

    [File("Data/appeal/AppealQuest.json")]
    private static string Quests() => Table([.. Story.Select(static id => new Row(id))]);

    [File("Data/appeal/AppealEvent.json")]
    private static string Events() => Table(News("suzu"));

    [File("Data/appeal/AppealLimitedShop.json")]
    private static string Traders() => Table([new("open"), .. News("wick")]);

    [File("Data/appeal/AppealEventShop.json")]
    private static string Tokens() => Table([new("open"), .. News("wick")]);

    [File("Data/appeal/AppealCharge.json")]
    private static string FirstPurchases() => JsonSerializer.Serialize(new[]
    {
        new { fields = new { appeal_id = "hamper", before_img_id = "before", after_img_id = "after", start_at = "2020/01/01", end_at = "2100/01/01" } },
    });

    [Data("AppealSprites/event")]
    private static AppealSprites EventFaces() => Faces("suzu");

    [Data("AppealSprites/limitedshop")]
    private static AppealBallonSprites TraderFaces() => Keepers("wick");

    [Data("AppealSprites/eventshop")]
    private static AppealBallonSprites TokenFaces() => Keepers("wick");

    [Data("AppealSprites/gacha")]
    private static AppealSprites SummonFaces() => Faces(Summoned);

    [Data("AppealSprites/quest")]
    private static AppealSprites StoryFaces() => Faces(Story);

    private static Row[] News(string id) => [.. Tables.World.FirstDays(Days).Select(days => new Row(id, Begin: days.Begin, End: days.End, IsNews: true))];

    private static string Table(Row[] rows) => JsonSerializer.Serialize(rows.Select(static row => new
    {
        fields = new { appeal_id = row.Id, start_at = row.Begin, end_at = row.End, priority = row.IsNews ? 2 : 1, flag_new = row.IsNews ? 1 : 0 },
    }));

    private static AppealBallonSprites Keepers(string id) => new() { Items = [new() { ID = id, CharSprite = Ref.To<Sprite>("Posters/face_" + id) }] };

    private static AppealSprites Faces(params string[] ids) =>
        new() { Items = Array.ConvertAll(ids, static id => new AppealSprites.Item { ID = id, Sprite = Ref.To<Sprite>("Posters/face_" + id) }) };

    /// <param name="Id">A shop is open while it has a row; one without a picture is enough.</param>
    private sealed record Row(string Id, string Begin = "2020/01/01", string End = "2100/01/01", bool IsNews = false);
}
