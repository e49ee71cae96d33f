using Content.Tables;
using Faces = VIDA.PortraitSet.EmotionTypes;

namespace Content.Story;

/// <summary>Portraits and faces of all units and monsters. Those whom nobody drew with emotions always look the same.</summary>
internal static class Cast
{
    public static readonly string[] Emotions = ["normal", "joy", "anger", "sorrow", "surprise", "dry"];

    private static IEnumerable<string> Everybody =>
        Sheet.Read("Units").Rows.Select(static row => row["id"].ToLowerInvariant()).Concat(Sheet.Read("Monsters").Rows.Select(Tables.World.Body)).Distinct();

    public static string UnitOf(string name) =>
        Everybody.Contains(name.ToLowerInvariant()) ? "UN_V2_" + name.ToUpperInvariant() : throw new FormatException($"Nobody is called {name}.");

    public static GameObject PortraitOf(string name) => Ref.To<GameObject>("Story/Portraits/" + name.ToLowerInvariant());

    public static Faces FaceOf(string emotion) => emotion switch { "joy" => Faces.Smile, "sorrow" => Faces.Sad, "anger" => Faces.Angry, _ => Faces.Normal };

    [Tree("Story/Portraits")]
    private static IEnumerable<(string, GameObject)> Portraits() => Everybody.Select(static id =>
    {
        var rect = Ui.MakeRect(id);
        rect.SizeDelta = IsDrawn(id) ? new(620, 640) : new Vector2(640, 720) * (id == "leftover" ? 0.8f : 0.56f);
        rect.Pivot = new(0.5f, -(IsDrawn(id) ? 70 : 110) / rect.SizeDelta.Y); // the feet stay behind the bubble
        var portrait = rect.GameObject.Add<EventStandCharaController2>();
        portrait.StandCharaList = [.. Emotions.Take(IsDrawn(id) ? Emotions.Length : 1).Select(emotion =>
        {
            var body = Ui.Picture(rect, Ref.To<Texture2D>(IsDrawn(id) ? $"Story/Actors/{id}_{emotion}" : "UnitImages/" + id)).Named(emotion).Cover().GameObject;
            return body.Add<EventStandChara2>().BodyObject = body;
        })];
        return (id, rect.GameObject);
    });

    [Data("PortraitsS")]
    private static IEnumerable<(string, DataAsset)> FaceSets() => Everybody.Select(static id => (id, (DataAsset)new PortraitSet
    {
        Normal = Face(id, "normal"), Smile = Face(id, "joy"), Sad = Face(id, "sorrow"), Angry = Face(id, "anger"),
    }));

    private static Texture2D Face(string id, string emotion) => Ref.To<Texture2D>(IsDrawn(id) ? $"Story/Actors/{id}_{emotion}_face" : "Portraits/" + id);

    private static bool IsDrawn(string id) => File.Exists(Path.Combine(Paths.Data, "Resources", "Story", "Actors", id + "_normal.png"));
}
