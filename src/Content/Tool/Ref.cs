namespace Content.Tool;

/// <summary>References to other files.</summary>
public static class Ref
{
    /// <summary>Stands for an asset, a template or a template's component without loading it.</summary>
    public static T To<T>(string path) where T : EngineObject => StandIns.Make<T>(path);
}
