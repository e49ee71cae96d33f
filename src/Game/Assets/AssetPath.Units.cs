namespace VIDA;

public static partial class AssetPath
{
    /// <summary>The voices of a unit. A skin can have its own ones.</summary>
    public static string UnitVoiceFileName(UnitParam unit, ArtifactParam? artifact = null, string? jobVoice = null)
    {
        if (string.IsNullOrEmpty(unit.voice)) return unit.voice;
        if (!string.IsNullOrEmpty(artifact?.voice)) return unit.voice + "_" + artifact.voice;
        return string.IsNullOrEmpty(jobVoice) ? unit.voice : unit.voice + "_" + jobVoice;
    }
}
