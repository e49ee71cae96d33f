namespace VIDA;

/// <summary>Named texts of one object.</summary>
public class LocalVariable : Component
{
    private readonly Dictionary<string, string> mVariables = [];

    public bool Exists(string key) => mVariables.ContainsKey(key);

    public void Set(string key, string val) => mVariables[key] = val;

    public bool Equal(string key, string val) => mVariables.TryGetValue(key, out string? known) && known == val;
}
