/*
 * Fills a popup with blocks copied from two templates, one for words and one for pictures. Start
 * reads two flow variables to choose between the details of one summon and the general
 * description, sets the title to match, and passes the entries to CreateContents. The variables
 * must therefore be set before the popup starts.
 */
using System.Collections;
using Jx;

namespace VIDA;

/// <summary>Paragraphs and pictures about one summon, or about summoning.</summary>
public class GachaTopPopup : Component
{
    public const string GACHA_DETAIL_TITLE = "sys.TITLE_POPUP_GACHA_DETAIL", GACHA_DESCRIPTION_TITLE = "sys.TITLE_POPUP_GACHA_DESCRIPTION";
    public const string TypeVariable = "GachaTopPopup", SummonVariable = "GachaDetailSelectIname";

    /// <summary>Where the pictures lie; without it there are none.</summary>
    public static string HOST_URL = "";

    public GameObject? TextTemplate, ImageTemplate, Contents, Title;

    /// <summary>
    /// The flow variable holds these as numbers in text, so the values must stay as they are.
    /// </summary>
    public enum PopupType
    {
        DETAIL = 0,
        DESCRIPTION = 1,
        ALL = 2,
    }

    protected override void Start()
    {
        // The templates are hidden first, as they serve only to be copied.
        GameUtility.SetGameObjectActive(TextTemplate, false);
        GameUtility.SetGameObjectActive(ImageTemplate, false);
        if (!Contents || !Title) return;
        // A missing variable or one that is no number counts as detail, and so does "0". Both "1"
        // and "2" lead to the description.
        bool detail = !int.TryParse(FlowNode_Variable.Get(TypeVariable), out int type) || (PopupType)type == PopupType.DETAIL;
        GameUtility.SetText(Title!.Transform.Find("Text")?.GameObject, LocalizedText.Get(detail ? GACHA_DETAIL_TITLE : GACHA_DESCRIPTION_TITLE));
        string? summon = FlowNode_Variable.Get(SummonVariable);
        // Only the details are narrowed to the chosen summon; the description shows every entry.
        CreateContents(detail ? GetGachaDetailData("Gachas/gacha_detail").Where(entry => entry.gname == summon) : GetGachaDetailData("Gachas/gacha_description"));
    }

    /// <summary>
    /// A table that can't be loaded is read as an empty array, which gives no entries. Entries that
    /// Deserialize turns down for the player's language are left out.
    /// </summary>
    private static IEnumerable<GachaDetailParam> GetGachaDetailData(string path)
    {
        foreach (var json in JSONParser.parseJSONArray<JSON_GachaDetailParam>(AssetManager.LoadTextData(path) ?? "[]"))
        {
            var entry = new GachaDetailParam();
            if (entry.Deserialize(GameUtility.Config_Language ?? "", json)) yield return entry;
        }
    }

    private void CreateContents(IEnumerable<GachaDetailParam> entries)
    {
        foreach (var entry in entries)
        {
            // An entry of another type, or a picture while HOST_URL is empty, gets no template and
            // is skipped.
            var template = entry.type switch { GachaDetailParam.Words => TextTemplate, GachaDetailParam.Picture when HOST_URL != "" => ImageTemplate, _ => null };
            if (!template) continue;
            var block = Objects.Copy(template!, Contents!.Transform);
            // The template was hidden in Start, so its copy has to be switched on.
            block.SetActive(true);
            if (entry.type == GachaDetailParam.Words) GameUtility.SetText(block.Transform.Find("Text")?.GameObject, entry.text);
            else if (block.Transform.Find("Image")?.Get<RawImage>() is { } image) StartTask(GetWWWImage(image, $"{HOST_URL}/images/gacha/{entry.image}"));
        }
    }

    private static IEnumerator GetWWWImage(RawImage image, string url)
    {
        yield break;
    }
}
