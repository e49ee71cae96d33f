/*
 * Compares the master data with the files under Paths.Data, and samples the face curves of a few
 * clips. The first test turns table rows into picture paths through the local query Each, then
 * looks for what is missing on disk or in the first column of CHDB.txt. The other two load AnimDef
 * clips and examine the curve named FAC0.
 */
using System.Text.Json;
using VIDA;

namespace Content.Tests;

public class PictureTests
{
    /// <summary>
    /// An Item row of this type has its icon looked for in ArtiIcon instead of ItemIcon.
    /// </summary>
    private const int ArtifactPiece = 14;

    [Fact]
    public void Everything_in_the_master_data_has_its_picture()
    {
        var data = JsonDocument.Parse(File.ReadAllText(Path.Combine(Paths.Data, "Resources/Data/MasterParam.json"))).RootElement;
        string[] asked =
        [
            .. Each("Item", "icon", static item => item.TryGetProperty("type", out var type) && type.GetInt32() == ArtifactPiece
                ? ["ArtiIcon"] : ["ItemIcon"]),
            .. Each("Artifact", "icon", static _ => ["ArtiIcon"]),
            .. Each("Ability", "icon", static _ => ["AbilityIcon"]),
            .. Each("ConceptCard", "icon", static _ => ["ConceptCard", "ConceptCardIcon"]),
            .. Each("Unit", "mdl", static _ => ["Portraits", "PortraitsM", "UnitEyeImages"]),
            .. Each("Unit", "img", static _ => ["UnitImages", "UnitImages2"]),
            .. Each("Job", "mdl", static _ => ["JobIcon", "JobIconM"]),
        ];
        // Without rows the search below would find nothing lacking and pass.
        Assert.NotEmpty(asked);
        string[] lacking = [.. asked.Where(static path => !File.Exists(Path.Combine(Paths.Data, "Resources", path + ".png")))];
        Assert.Empty(lacking);
        var figures = File.ReadLines(Path.Combine(Paths.Data, "Resources/Data/CHDB.txt")).Select(static line => "figure/" + line.Split('\t')[0]);
        Assert.Empty(Each("Unit", "mdl", static _ => ["figure"]).Except(figures));

        // Rows without the field or with an empty one ask for nothing. A row gives one path per
        // folder: a ConceptCard icon "a" gives ConceptCard/a and ConceptCardIcon/a.
        IEnumerable<string> Each(string table, string field, Func<JsonElement, string[]> folders) =>
            from row in data.GetProperty(table).EnumerateArray()
            where row.TryGetProperty(field, out var value) && value.GetString() != ""
            from folder in folders(row)
            select $"{folder}/{row.GetProperty(field).GetString()}";
    }

    [Fact]
    public void No_frame_falls_between_two_faces_of_a_clip()
    {
        var curve = Resources.Load<AnimDef>("CHM/renn_cheer0")!.FindCustomCurve("FAC0")!;
        float[] faces = [.. curve.Keys.Select(static key => key.Value)];
        // Samples just before a key. A blend from face 2 to face 5 would be near 4.99 there, and
        // its floor, 4, is no face of the clip; a held value stays 2.
        Assert.All(curve.Keys, key => Assert.Contains(MathF.Floor(curve.Evaluate(key.Time - 0.00001f)), faces));
    }
    [Theory]
    [InlineData("CHM/renn_cmn_groggy0", true)] // in pain from beginning to end
    [InlineData("CHM/renn_cmn_step0", false)] // free to blink
    public void A_clip_with_a_single_face_keeps_it(string clip, bool chooses) => Assert.Equal(chooses, Resources.Load<AnimDef>(clip)!.FindCustomCurve("FAC0") is not null);
}
