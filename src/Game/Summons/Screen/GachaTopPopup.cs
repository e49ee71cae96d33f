using System.Collections;
using Jx;

namespace VIDA;

/// <summary>Paragraphs and pictures about one summon, or about summoning.</summary>
public class GachaTopPopup : Component
{
    public const string GACHA_DETAIL_TITLE = "sys.TITLE_POPUP_GACHA_DETAIL", GACHA_DESCRIPTION_TITLE = "sys.TITLE_POPUP_GACHA_DESCRIPTION";
    public const string TypeVariable = "GachaTopPopup", SummonVariable = "GachaDetailSelectIname";

    public GameObject? TextTemplate, ImageTemplate, Contents, Title;

    /// <summary>What this window always shows; with ALL, a flow variable says.</summary>
    public PopupType FixedType = PopupType.ALL;

    public enum PopupType
    {
        DETAIL = 0,
        DESCRIPTION = 1,
        ALL = 2,
    }

    /// <summary>Where the pictures lie.</summary>
    private static string HOST_URL => Network.DLHost?.TrimEnd('/') ?? "";

    protected override void Start()
    {
        GameUtility.SetGameObjectActive(TextTemplate, false);
        GameUtility.SetGameObjectActive(ImageTemplate, false);
        if (!Contents || !Title) return;
        bool detail = FixedType == PopupType.ALL ? FlowNode_Variable.Get(TypeVariable) is null or "0" : FixedType == PopupType.DETAIL;
        GameUtility.SetText(Title!.Transform.Find("Text")?.GameObject, LocalizedText.Get(detail ? GACHA_DETAIL_TITLE : GACHA_DESCRIPTION_TITLE));
        string? summon = FlowNode_Variable.Get(SummonVariable);
        CreateContents(detail ? GetGachaDetailData("Gachas/gacha_detail").Where(entry => entry.gname == summon) : GetGachaDetailData("Gachas/gacha_description"));
    }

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
            var template = entry.type switch { GachaDetailParam.Words => TextTemplate, GachaDetailParam.Picture => ImageTemplate, _ => null };
            if (!template) continue;
            var block = Objects.Copy(template!, Contents!.Transform);
            block.SetActive(true);
            if (entry.type == GachaDetailParam.Words) GameUtility.SetText(block.Transform.Find("Text")?.GameObject, entry.text);
            else if (block.Transform.Find("Image")?.Get<RawImage>() is { } image) StartTask(GetWWWImage(image, $"{HOST_URL}/images/gacha/{entry.image}"));
        }
    }

    private static IEnumerator GetWWWImage(RawImage image, string url)
    {
        using var call = new HttpCall("GET", url);
        call.Send();
        while (!call.IsDone) yield return null;
        if (call.Error is not null || call.Status != 200 || !image) yield break;
        image.Texture = Texture2D.FromPng(call.Bytes);
        if (image.Get<LayoutElement>() is not { } room) yield break;
        (room.MinWidth, room.MinHeight) = (room.PreferredWidth, room.PreferredHeight) = (image.Texture.Width, image.Texture.Height);
    }
}
