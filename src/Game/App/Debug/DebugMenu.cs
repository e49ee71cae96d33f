namespace VIDA;

/// <summary>Where a console for developers would take its lines. Released games show none.</summary>
public class DebugMenu : Component
{
    public static new void Start() { }

    public static void Log(string tag, string? text = null, string? trace = null) { }

    public static void LogSystem(string tag, string? text = null, string? trace = null) { }

    public static void LogWarning(string tag, string? text = null, string? trace = null) { }

    public static void LogError(string tag, string? text = null, string? trace = null) { }
}

/// <summary>A panel for choosing the server. Released games hide it.</summary>
public class SetupNetworkVersion : Component
{
    public GameObject? uiRoot;

    protected override void Start() => uiRoot.OrNull()?.SetActive(false);
}

/// <summary>Marks the panel for choosing how requests are encoded, which does nothing in released games.</summary>
public class SetupSerializeCompressMethod : Component;
