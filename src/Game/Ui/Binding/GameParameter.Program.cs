/*
 * Registers version and build details, the stored player name and the support code. The name and
 * the link flag come from PlayerPrefsUtility and not from Player, so these rows need no signed-in
 * player.
 */
namespace VIDA;

// The program itself, and what the player tells support.
public partial class GameParameter
{
    /// <summary>Of whoever played here last. It is empty after somebody left while they were asked for it.</summary>
    private static string? StoredName => PlayerPrefsUtility.GetString("PlayerName") is { Length: > 0 } name ? name : null;

    private static void AddProgram(ValueTable t)
    {
        t.Text(ParameterTypes.APPLICATION_VERSION, static _ => MyApplicationPlugin.version);
        // OrNull stands before "?." because that operator ignores Unity's own null comparison for
        // its objects.
        t.Text(ParameterTypes.APPLICATION_REVISION, static _ => Resources.Load<TextAsset>("revision").OrNull()?.Text);
        t.Text(ParameterTypes.APPLICATION_BUILD, static _ => Resources.Load<TextAsset>("build").OrNull()?.Text);
        t.Place(ParameterTypes.APPLICATION_ASSETREVISION, static _ => AssetManager.AssetRevision);
        t.Text(ParameterTypes.GLOBAL_PLAYER_OKYAKUSAMACODE, static _ =>
            GameUtility.Config_OkyakusamaCode is { Length: > 0 } code ? LocalizedText.Get("sys.OKYAKUSAMACODE", code) : null);
        t.Text(ParameterTypes.GLOBAL_PLAYER_WELCOMENAME, static _ => StoredName is { } name ? LocalizedText.Get("sys.WELCOME", name) : "");
        t.Text(ParameterTypes.GLOBAL_PLAYER_TITLENAME, static _ => StoredName is { } name ? LocalizedText.Get("download.USER_NAME", name) : null);
        t.Add(ParameterTypes.GLOBAL_ACCOUNT_LINKED, static p =>
        {
            // This only hides the object; without a link its active state is left as it was.
            if (PlayerPrefsUtility.GetInt("AccountLinked") == 1) p.GameObject.SetActive(false);
        });
        t.Add(ParameterTypes.GLOBAL_PLAYER_OKYAKUSAMACODE2, static p =>
        {
            string? code = GameUtility.Config_OkyakusamaCode;
            // Index gives each object its part: 0 is switched on or off with the code, 1 shows the
            // code or resets, and any other index does nothing.
            if (p.Index == 0) p.GameObject.SetActive(!string.IsNullOrEmpty(code));
            else if (p.Index == 1 && string.IsNullOrEmpty(code)) p.ResetToDefault();
            else if (p.Index == 1) p.SetTextValue(code);
        });
    }
}
