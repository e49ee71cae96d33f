namespace VIDA;

// What comes on top of a summon, and how far its steps or its limit have come.
public partial class GachaWindow
{
    public GameObject? BonusParts;
    public Label? BonusText, AppealText;
    public BonusIcon[] BonusIcons = [];
    public OptionParts OptionPartsObject = new();

    private static GachaDropData? DropOf(GachaBonusParam bonus)
    {
        string? type = bonus.iname?.Split('_')[0] switch
        {
            "IT" or ItemParam.CoinID => "item",
            "UN" => "unit",
            "AF" => "artifact",
            "TS" or "CC" => "concept_card",
            _ => null,
        };
        var drop = new GachaDropData();
        return type is not null && drop.Deserialize(new Json_DropInfo { type = type, iname = bonus.iname!, num = bonus.num }) ? drop : null;
    }

    private void RefreshBonusParts(GachaTopParamNew gacha)
    {
        OptionPartsObject.Refresh(gacha);
        foreach (var icon in BonusIcons) icon.Reset();
        string text = gacha.bonus_msg != "" ? gacha.bonus_msg.Replace("<br>", "\n") : RefreshBonusObject(gacha.bonus_items);
        Say(BonusText, text);
        Say(AppealText, gacha.appeal_message);
        ShowLast(BonusParts, text != "" || AppealText && gacha.appeal_message != "");

        static void Say(Label? label, string text)
        {
            GameUtility.SetText(label, text);
            Show(label, text != "");
        }
    }

    /// <summary>Fills the icons, and answers the words that go with them.</summary>
    private string RefreshBonusObject(List<GachaBonusParam> bonuses)
    {
        string label = "";
        foreach (var (i, (bonus, slot)) in bonuses.Zip(BonusIcons).Index())
        {
            if (DropOf(bonus) is not { } drop) continue;
            slot.Show(drop);
            if (i == 0) label = drop.type == GachaDropData.Type.Unit ? drop.Name : $"{drop.Name} ×{drop.num}";
        }
        return bonuses.Count > 1 ? LocalizedText.Get("sys.TEXT_GACHA_BOUNS_ITEMS", label) : label;
    }

    [Serializable]
    public class BonusIcon
    {
        public GameObject? Root, ItemIcon, UnitIcon, ArtifactIcon, ConceptCardIcon;

        private GachaDropIcons Icons => new(UnitIcon, ItemIcon, ArtifactIcon, ConceptCardIcon);

        public void Reset()
        {
            GameUtility.SetGameObjectActive(Root, false);
            Icons.Hide();
        }

        public void Show(GachaDropData drop) => GameUtility.SetGameObjectActive(Root, Icons.Show(drop) is not null);
    }

    [Serializable]
    public class OptionParts
    {
        public GameObject? OptionRoot, StepupBase, LimitBase;
        public Label? StepupNumText, LimitNumText;

        public void Refresh(GachaTopParamNew? gacha)
        {
            bool step = gacha is { is_hide: false, step: true }, limit = gacha is { is_hide: false, step: false, limit_cnt: true };
            if (step) GameUtility.SetText(StepupNumText, gacha!.ShowCurrentStepNum);
            if (limit) GameUtility.SetText(LimitNumText, gacha!.limit_cnt_rest);
            Show(StepupBase, step);
            Show(LimitBase, limit);
            Show(OptionRoot, step || limit);
        }
    }
}
