/*
 * Looks up shown texts by keys built from data: a birthplace by its position in the list, a
 * sheet's cell by sheet, row and column name.
 */
namespace VIDA;

public static partial class GameUtility
{
    /// <summary>
    /// The position makes the text key, so a moved or inserted entry shifts the texts of those
    /// after it.
    /// </summary>
    private static readonly string[] birthplaces =
    [
        "アルディナ", "ベルガルド", "ドルムハイン", "ロゼンブルク", "グランフォルド", "ゴルドレイク", "セルカ地方", "ミナカゼ", "砂漠地帯", "ノルドレイン",
    ];

    /// <summary>What units call their birthplaces, in the order of their numbers. Players read a text instead.</summary>
    public static IReadOnlyList<string> Birthplaces => birthplaces;

    public static string GetLocalizedBirthplace(string jpBirthplaceID)
    {
        // "ベルガルド" has index 1 and asks for sys.BIRTH_PLACE_2; a name not listed asks for number
        // 100. Without a text the name itself is returned.
        var index = Array.IndexOf(birthplaces, jpBirthplaceID);
        var text = LocalizedText.Get(string.Format("sys.BIRTH_PLACE_{0}", index < 0 ? 100 : index + 1), out bool found);
        return found ? text : jpBirthplaceID;
    }

    /// <summary>
    /// Casing is forced here: "Unit", "ab_1", "name" becomes external_unit.AB_1_NAME.
    /// </summary>
    public static string GetExternalLocalizedText(string sheetName, string iname, string columnName) =>
        LocalizedText.Get(string.Format("external_{0}.{1}_{2}", sheetName.ToLowerInvariant(), iname.ToUpperInvariant(), columnName.ToUpperInvariant()));
}
