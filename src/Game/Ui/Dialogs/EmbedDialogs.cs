namespace VIDA;

/// <summary>Makes the dialogs that every copy of the program carries.</summary>
internal static class EmbedDialogs
{
    public static T? Make<T>(string path) where T : Component
    {
        if (Resources.Load<T>(path) is { } template) return Objects.Copy(template);
        EngineLog.Error($"Failed to load '{path}'");
        return null;
    }
}
