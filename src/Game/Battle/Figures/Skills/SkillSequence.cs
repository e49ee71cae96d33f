using System.Globalization;

namespace VIDA;

/// <summary>How a skill is performed: which clips and cameras, and when it hits.</summary>
public class SkillSequence
{
    private const string TablePath = "SkillSeq/SKILLSEQ";

    private static List<SkillSequence>? mSequences;

    public string Name = "";
    public int NameHash;
    public AnimationSettings ChantAnimation = new("", false);
    public AnimationSettings SkillAnimation = new("", false);
    public AnimationSettings EndAnimation = new("", false);
    public string ChantCameraClipName = "";

    /// <summary>Played before a transformation.</summary>
    public string StartAnimation = "";
    public bool InterpChantCamera;
    public string MainCameraClipName = "";
    public bool InterpSkillCamera;
    public string EndCameraClipName = "";

    /// <summary>Seconds that the end of a shot lasts.</summary>
    public float EndLength;
    public float ProjectileHitDelay;
    public SkillTypes SkillType;
    public SkillTurnTypes SkillTurnType;
    public MapCameraTypes MapCameraType;
    public bool NotMirror;

    /// <summary>Keeps its own clip where others would share one.</summary>
    public bool IgnoreComAnim;

    public record struct AnimationSettings(string Name, bool UseCamera);

    public enum SkillTypes
    {
        Melee = 0,
        Ranged = 1,
        RangedRayNoMovCmr = 2,
        RangedRayFirstMovCmr = 3,
        RangedRayLastMovCmr = 4,
    }

    public enum SkillTurnTypes
    {
        None = 0,
        Target = 1,
        Axis = 2,
    }

    public enum MapCameraTypes
    {
        None = 0,
        FirstTargetCenter = 1,
        FarDistance = 2,
        MoreFarDistance = 3,
        AllTargetsCenter = 4,
        AllTargetsAndSelfCenter = 5,
    }

    internal bool IsRanged => SkillType != SkillTypes.Melee;

    /// <summary>Each shot hits for itself.</summary>
    internal bool IsRay => SkillType >= SkillTypes.RangedRayNoMovCmr;

    public static SkillSequence? FindSequence(string? motionID)
    {
        if (motionID is null) return null;
        LoadSequences();
        int hash = motionID.GetHashCode();
        return mSequences!.Find(sequence => sequence.NameHash == hash && sequence.Name == motionID);
    }

    public static void LoadSequences()
    {
        if (mSequences is not null) return;
        mSequences = new(512);
        if (AssetManager.LoadTextData(TablePath) is not { Length: > 0 } text) return;
        using var reader = new StringReader(text);
        string[] header = (reader.ReadLine() ?? "").Split('\t');
        while (reader.ReadLine() is { } line)
        {
            string[] row = line.Split('\t');
            if (row.Length < 2 || row[0].Length == 0) continue;
            try
            {
                mSequences.Add(Read(header, row));
            }
            catch (Exception e) when (e is IndexOutOfRangeException or ArgumentException)
            {
                DebugUtility.LogError($"{TablePath} can't be read from here on: {line}");
                return;
            }
        }
    }

    public static void UnloadAll() => mSequences = null;

    public static bool ParseBool(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out int value) && value != 0;

    private static SkillSequence Read(string[] header, string[] row)
    {
        // Nothing where the table has no such column.
        string? At(string column) => Array.IndexOf(header, column) is >= 0 and var index ? row[index] : null;
        bool Flag(string column) => ParseBool(At(column) ?? "");
        float Number(string column) => float.TryParse(At(column), CultureInfo.InvariantCulture, out float value) ? value : 0;
        static T Member<T>(string? text) where T : struct, Enum => text is null ? default : Enum.Parse<T>(text);

        string name = At("ID") ?? "";
        return new()
        {
            Name = name,
            NameHash = name.GetHashCode(),
            ChantAnimation = new(At("CHANT") ?? "", Flag("CHANTCAM")),
            SkillAnimation = new(At("SKILL") ?? "", Flag("SKILLCAM")),
            EndAnimation = new(At("END") ?? "", Flag("ENDCAM")),
            ChantCameraClipName = At("CHANTCAMCLIP") ?? "",
            InterpChantCamera = Flag("INTERPCHANTCAM"),
            MainCameraClipName = At("SKILLCAMCLIP") ?? "",
            InterpSkillCamera = Flag("INTERPSKILLCAM"),
            EndCameraClipName = At("ENDCAMCLIP") ?? "",
            EndLength = Number("ENDLENGTH"),
            ProjectileHitDelay = Number("HITDELAY"),
            SkillType = Member<SkillTypes>(At("TYPE")),
            SkillTurnType = Member<SkillTurnTypes>(At("TURNTYPE")),
            MapCameraType = Member<MapCameraTypes>(At("MAPCAMTYPE") is { Length: > 0 } type ? type : null),
            NotMirror = Flag("NOTMIRROR"),
            StartAnimation = At("PREPARE") ?? "",
            IgnoreComAnim = Flag("IGNORECOMANIM"),
        };
    }
}
