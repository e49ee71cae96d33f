namespace VIDA;

/// <summary>Where things lie among the assets.</summary>
public static partial class AssetPath
{
    public static string LocalMap(string? name) => "LocalMaps/" + name;
}
