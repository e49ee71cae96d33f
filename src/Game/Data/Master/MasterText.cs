namespace VIDA;

/// <summary>Names and descriptions of master records. They stand in a text table of their own, so that data needs no translation.</summary>
internal static class MasterText
{
    /// <summary>The text's key: type, record and kind of text.</summary>
    public static string Id(Type type, string iname, string suffix) => type.GenerateLocalizedID(iname, suffix);

    public static string Get(string language, string id) =>
        LocalizedText.UlmyGet(language, GameUtility.LocalizedMasterParamFileName, id);

    public static string Get(string language, string id, out bool found) =>
        LocalizedText.UlmyGet(language, GameUtility.LocalizedMasterParamFileName, id, out found);
}
