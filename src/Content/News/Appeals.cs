using System.Text.Json;

namespace Content.News;

/// <summary>
/// The faces that look over the doors at home. A row of their tables counts from its start to its end: a face is there while the month's goods and events are
/// new, and then goes. Only the quest's door always has one.
/// </summary>
internal static class Appeals
{
    private const float Side = 76;
    private const int Days = 3;

    private const string Summoned = "sabet";

    // The first is where the others begin anew.
    private static readonly string[] Story = ["renn", "harken", "orin"];

    public static void AddTo(GameObject canvas)
    {
        var kiln = canvas.Transform.Find("Summon")!.GameObject.Add<AppealItemGacha>();
        kiln.AppealObject = Ui.Image(kiln.Transform.Find("Face")!).Named("Appeal").Place(Align.UpperLeft, 0, 14, 40, 40);
        kiln.AppealObject.Transform.SiblingIndex = 0; // below the door's own mark
        kiln.Answers = "UN_V2_" + Summoned.ToUpperInvariant();
        kiln.Ballon = Ui.Tag(kiln, Align.UpperCenter, 10, 21, "sys.HOME_KILN_NEW", TagLook.Yolk).GameObject;

        var quest = canvas.Transform.Find("Quest")!.GameObject.Add<AppealItemQuest>();
        (quest.AppealObject, quest.AppealObject1, quest.ButtonObject) = (Face(), Face(), Face());
        quest.BalloonObject = Ui.Image(quest.Transform.Find("Face")!).Named("Balloon").Place(Align.UpperRight, -102, -8, 26, 26);
        quest.BalloonObject.Color = Skin.Ink;

        // Whether its shops are open decides about their banners too.
        var market = canvas.Transform.Find("Market")!.GameObject;
        var traders = market.Add<AppealItemLimitedShop>();
        traders.AppealChara = Ui.Image(market).Named("Appeal").Place(Align.UpperLeft, 0, 14, 40, 40);
        market.Add<AppealItemEventShop>();
        canvas.Get<FlowNode_EventBannerStartCheck>()!.LimitedShopAppealItem = traders;
        var ventures = canvas.Transform.Find("Ventures")!.GameObject;
        ventures.Add<AppealItemEvent>().AppealObject = Ui.Image(ventures).Named("Appeal").Place(Align.UpperLeft, 0, 14, 40, 40);

        Image Face() => Ui.Image(quest.Transform.Find("Face")!).Named("Appeal").Place(Align.UpperRight, -22, -10, Side, Side);
    }

    [File("Data/appeal/AppealGacha.json")]
    private static string Summons() => Table(News(Summoned));

    [File("Data/appeal/AppealQuest.json")]
    private static string QuestRows() => Table([.. Story.Select(static (id, i) => new Row(id, Type: i == 0 ? 1 : 0)), new("chat", Type: 2)]);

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

    [Data("AppealSprites/charge")]
    private static AppealSprites FirstPurchase() => new() { Items = [new() { ID = "hamper", Sprite = Shops.Stall.Piece("ware_9") }] };

    [Data("AppealSprites/event")]
    private static AppealSprites EventFaces() => Faces("suzu");

    [Data("AppealSprites/limitedshop")]
    private static AppealBallonSprites TraderFaces() => Keepers("wick");

    [Data("AppealSprites/eventshop")]
    private static AppealBallonSprites TokenFaces() => Keepers("wick");

    [Data("AppealSprites/gacha")]
    private static AppealSprites SummonFaces() => Faces(Summoned);

    [Data("AppealSprites/quest")]
    private static AppealSprites QuestFaces()
    {
        var faces = Faces(Story);
        faces.Items = [.. faces.Items, new() { ID = "chat", Sprite = Skin.Of(Sign.Chat) }];
        return faces;
    }

    private static Row[] News(string id) => [.. Tables.World.FirstDays(Days).Select(days => new Row(id, Begin: days.Begin, End: days.End, IsNews: true))];

    private static string Table(Row[] rows) => JsonSerializer.Serialize(rows.Select(static row => new
    {
        fields = new { appeal_id = row.Id, start_at = row.Begin, end_at = row.End, priority = row.IsNews ? 2 : 1, type = row.Type, flag_new = row.IsNews ? 1 : 0 },
    }));

    private static AppealBallonSprites Keepers(string id) => new() { Items = [new() { ID = id, CharSprite = Ref.To<Sprite>("Posters/face_" + id) }] };

    private static AppealSprites Faces(params string[] ids) =>
        new() { Items = Array.ConvertAll(ids, static id => new AppealSprites.Item { ID = id, Sprite = Ref.To<Sprite>("Posters/face_" + id) }) };

    /// <param name="Id">A shop is open while it has a row; one without a picture is enough.</param>
    /// <param name="Type">At the quest's door: a picture, the first picture or the balloon.</param>
    private sealed record Row(string Id, int Type = 0, string Begin = "2020/01/01", string End = "2100/01/01", bool IsNews = false);
}
