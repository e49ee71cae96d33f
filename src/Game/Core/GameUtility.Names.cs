namespace VIDA;

public static partial class GameUtility
{
    // The birthplaces that units name, in the order of their numbers.
    private static readonly string[] Birthplaces =
    [
        "アルディナ", "ベルガルド", "ドルムハイン", "ロゼンブルク", "グランフォルド", "ゴルドレイク", "セルカ地方", "ミナカゼ", "砂漠地帯", "ノルドレイン",
    ];

    public static string GetLocalizedBirthplace(string jpBirthplaceID)
    {
        var index = Array.IndexOf(Birthplaces, jpBirthplaceID);
        var text = LocalizedText.Get(string.Format("sys.BIRTH_PLACE_{0}", index < 0 ? 100 : index + 1), out bool found);
        return found ? text : jpBirthplaceID;
    }

    public static string GetExternalLocalizedText(string sheetName, string iname, string columnName) =>
        LocalizedText.Get(string.Format("external_{0}.{1}_{2}", sheetName.ToLowerInvariant(), iname.ToUpperInvariant(), columnName.ToUpperInvariant()));
}
