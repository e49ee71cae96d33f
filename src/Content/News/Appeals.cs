using System.Text.Json;

namespace Content.News;

/// <summary>The faces that look over the doors at home. A row of their tables counts from its start to its end.</summary>
internal static class Appeals
{
    private const float Side = 76;

    private static readonly string[] Story = ["renn", "harken", "orin"];

    public static void AddTo(GameObject canvas)
    {
        var kiln = canvas.Transform.Find("Summon")!.GameObject.Add<AppealItemGacha>();
        kiln.AppealObject = Ui.Image(kiln.Transform.Find("Face")!).Named("Appeal").Place(Align.UpperRight, 10, 8, 48, 48);

        var quest = canvas.Transform.Find("Quest")!.GameObject.Add<AppealItemQuest>();
        (quest.AppealObject, quest.AppealObject1) = (Face(), Face());

        Image Face() => Ui.Image(quest.Transform.Find("Face")!).Named("Appeal").Place(Align.UpperRight, -22, -10, Side, Side);
    }

    [File("Data/appeal/AppealGacha.json")]
    private static string Summons() => Table("elspeth");

    [File("Data/appeal/AppealQuest.json")]
    private static string Quests() => Table(Story);

    [Data("AppealSprites/gacha")]
    private static AppealSprites SummonFaces() => Faces("elspeth");

    [Data("AppealSprites/quest")]
    private static AppealSprites QuestFaces() => Faces(Story);

    private static string Table(params string[] ids) =>
        JsonSerializer.Serialize(ids.Select(static id => new { fields = new { appeal_id = id, start_at = "2020/01/01", end_at = "2100/01/01" } }));

    private static AppealSprites Faces(params string[] ids) =>
        new() { Items = Array.ConvertAll(ids, static id => new AppealSprites.Item { ID = id, Sprite = Ref.To<Sprite>("Posters/face_" + id) }) };
}
