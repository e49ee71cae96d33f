namespace VIDA;

/// <summary>Small conversions that the whole game uses.</summary>
public static partial class VIDA_Extensions
{
    private static readonly string[] SexPrefixes = ["U_", "M_", "F_"];

    public static string ToPrefix(this ESex sex) => SexPrefixes[(int)sex];

    /// <summary>The text id of a field of a master record.</summary>
    public static string GenerateLocalizedID(this Type type, string id, string name) =>
        $"{type.FullName!.Replace('.', '_').Replace('+', '_')}_{id}_{name}";
}
