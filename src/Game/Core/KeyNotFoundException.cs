namespace VIDA;

/// <summary>Master data has no record of this type under the key.</summary>
public class KeyNotFoundException<T>(string key) : KeyNotFoundException($"{typeof(T).FullName} '{key}' doesn't exist.");
