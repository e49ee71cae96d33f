/*
 * Builds the paths of unit pictures and voices from a folder and a name. The plain methods let
 * NameOf choose between the unit's own name and the job's shared one. The skin methods fall back
 * on them when there is no skin; with one, the job isn't asked.
 */
namespace VIDA;

// Pictures and voices of units. A skin has its own, and some jobs give everybody who has them the same picture.
public static partial class AssetPath
{
    public static string UnitImage(string name) => "UnitImages/" + name;
    /// <summary>
    /// Large pictures go by the unit's image, portraits and eye pictures by its model.
    /// </summary>
    public static string UnitImage(UnitParam unit, string? jobName) => UnitImage(NameOf(unit.image, jobName));
    public static string UnitImage2(UnitParam unit, string? jobName) => "UnitImages2/" + NameOf(unit.image, jobName);
    public static string UnitIconSmall(UnitParam unit, string? jobName) => "Portraits/" + NameOf(unit.model, jobName);
    public static string UnitIconMedium(UnitParam unit, string? jobName) => "PortraitsM/" + NameOf(unit.model, jobName);
    public static string UnitEyeImage(UnitParam unit, string? jobName) => "UnitEyeImages/" + NameOf(unit.model, jobName);

    /// <summary>
    /// The skin's asset is added to the unit's own name: image "a" and asset "b" give
    /// UnitImages/a_b.
    /// </summary>
    public static string UnitSkinImage(UnitParam unit, ArtifactParam? skin, string? jobName) =>
        skin is null ? UnitImage(unit, jobName) : UnitImage(unit.image + "_" + skin.asset);

    public static string UnitSkinImage2(UnitParam unit, ArtifactParam? skin, string? jobName) =>
        skin is null ? UnitImage2(unit, jobName) : $"UnitImages2/{unit.image}_{skin.asset}";

    public static string UnitSkinIconSmall(UnitParam unit, ArtifactParam? skin, string? jobName) =>
        skin is null ? UnitIconSmall(unit, jobName) : $"Portraits/{unit.model}_{skin.asset}";

    public static string UnitSkinIconMedium(UnitParam unit, ArtifactParam? skin, string? jobName) =>
        skin is null ? UnitIconMedium(unit, jobName) : $"PortraitsM/{unit.model}_{skin.asset}";

    public static string UnitSkinEyeImage(UnitParam unit, ArtifactParam? skin, string? jobName) =>
        skin is null ? UnitEyeImage(unit, jobName) : $"UnitEyeImages/{unit.model}_{skin.asset}";

    /// <summary>The voices of a unit. A skin can have its own ones.</summary>
    public static string UnitVoiceFileName(UnitParam unit, ArtifactParam? artifact = null, string? jobVoice = null)
    {
        // A unit without a voice has none through a skin or job either; the empty value is handed
        // back.
        if (string.IsNullOrEmpty(unit.voice)) return unit.voice;
        // The skin's voice goes before the job's. A skin without one leaves the choice to the job.
        if (!string.IsNullOrEmpty(artifact?.voice)) return unit.voice + "_" + artifact.voice;
        return string.IsNullOrEmpty(jobVoice) ? unit.voice : unit.voice + "_" + jobVoice;
    }

    /// <summary>
    /// Falls back on the unit's own name if no job is given, the job is unknown or it has no shared
    /// picture. The master data is asked only for a given job name.
    /// </summary>
    private static string NameOf(string own, string? jobName)
    {
        var job = string.IsNullOrEmpty(jobName) ? null : GameManager.Instance.MasterParam.FindJobParam(jobName);
        return job is { unit_image.Length: > 0 } ? job.unit_image : own;
    }
}
