using System.Collections;
using static VIDA.AdventureCondParam;

namespace VIDA;

/// <summary>A place in an expedition's party.</summary>
public class AdventureSlot : Component
{
    public Button IconButton;

    /// <summary>The unit; in its stead; another form of it is in the party; it is out elsewhere; it is one of the area's group.</summary>
    public GameObject? UnitUIObj, Empty, SameUnit, Dispatched, AnimObj;
    public Label? CombatPower;

    public void SetUp(AdventureMenu menu, int slot, bool usable)
    {
        GameObject.Name = $"Slot{slot + 1}";
        IconButton.Clicked.Add(() =>
        {
            if (usable) menu.SetCurrentSlotNum(slot);
        });
    }

    public void Show(UnitData? unit, AdventureCondParam? conditions, bool hasTwin, bool isAway)
    {
        DataSource.Bind(GameObject, unit);
        GameUtility.SetGameObjectActive(UnitUIObj, unit is not null);
        GameUtility.SetGameObjectActive(Empty, unit is null);
        GameUtility.SetGameObjectActive(SameUnit, hasTwin);
        GameUtility.SetGameObjectActive(Dispatched, isAway);
        if (unit is null) return;
        int power = unit.CalcTotalParameter();
        GameUtility.SetText(CombatPower, power);
        CombatPower.OrNull()?.Color = conditions?.IsCondOnlyCombatPower(unit, power) == false ? AdventureInks.Short : Color.White;
        GameParameter.UpdateAll(GameObject);
    }

    public void SetAnimFlag(bool inGroup) => GameUtility.SetGameObjectActive(AnimObj, inGroup);

    public void StartUnitChangeAnim(float delay)
    {
        if (delay > 0) StartTask(Appear());

        IEnumerator Appear()
        {
            GameUtility.SetGameObjectActive(UnitUIObj, false);
            for (float left = delay; left > 0; left -= Clock.Delta) yield return null;
            GameUtility.SetGameObjectActive(UnitUIObj, true);
        }
    }
}

/// <summary>A condition, and whether the party meets it.</summary>
public class AdventureCond : Component
{
    public ImageArray? CondStateImages;
    public Label? CondText;

    private AdventureCondParam? mParam;
    private Cond? mCondParam;

    public enum CondState { None, Clear }

    public void SetUp(AdventureCondParam set, int index, PartyData party)
    {
        (mParam, mCondParam) = (set, set.CondList[index]);
        GameUtility.SetText(CondText, string.IsNullOrEmpty(mCondParam.CondText) ? TextOf(mCondParam) : mCondParam.CondText);
        ChangeCondImage(party);
    }

    public void ChangeCondImage(PartyData party) =>
        CondStateImages.OrNull()?.ImageIndex = (int)(mParam?.IsPartyCond(party, mCondParam!) == true ? CondState.Clear : CondState.None);

    private static string TextOf(Cond cond) => cond.CondType switch
    {
        eCondType.Level => LocalizedText.Get("sys.ADVENTURE_QUEST_COND_LEVEL", cond.Level),
        eCondType.UnitGroup => LocalizedText.Get("sys.ADVENTURE_QUEST_COND_UNIT", cond.UnitGroupParam?.GetGroupUnitAllNameText() ?? ""),
        eCondType.Element => LocalizedText.Get("sys.ADVENTURE_QUEST_COND_ELEMENT", Names("sys.UNIT_ELEMENT_", cond.ElementList)),
        eCondType.Birth => LocalizedText.Get("sys.ADVENTURE_QUEST_COND_BIRTH", Names("sys.BIRTH_PLACE_", cond.BirthList)),
        eCondType.Gender => LocalizedText.Get("sys.ADVENTURE_QUEST_COND_GENDER", Names("sys.SEX_", [cond.Gender])),
        eCondType.CombatPower => LocalizedText.Get("sys.ADVENTURE_QUEST_COND_COMBATPOWER", cond.CombatPowerMin),
        eCondType.AllCombatPower => LocalizedText.Get("sys.ADVENTURE_QUEST_COND_ALL_COMBATPOWER", cond.AllCombatPowerMin),
        _ => "",
    };

    private static string Names<T>(string prefix, List<T> values) where T : Enum =>
        string.Join(", ", values.Select(value => LocalizedText.Get(prefix + value.ToString("D"))));
}

/// <summary>Some of an item, or stamina, that an expedition costs after campaigns.</summary>
public class AdventureCost : Component
{
    public eAdventureCostType CostType;
    public Label? CostNum, Amount;

    /// <summary>The most that is shown as owned; 0 for any number.</summary>
    public int DisplayCapNum;

    private string item = "";
    private int needed;

    public enum eAdventureCostType { ITEM, AP }

    private int Owned => CostType == eAdventureCostType.AP ? GameManager.Instance.Player.Stamina : GameManager.Instance.Player.FindItemDataByItemID(item)?.Num ?? 0;

    /// <summary>The rows for an area, beside their templates: items first.</summary>
    public static List<AdventureCost> Rows(AdventureCost items, AdventureCost stamina, AdventureData area)
    {
        var (cost, rate) = (area.NextQuest?.CostParam, AdventureCampaignParam.CalcAdvCostRate(area.AreaIname));
        stamina.ClearCopies();
        var rows = items.Repeat(cost?.CostList ?? [], (row, part) =>
        {
            (row.item, row.needed) = (part.ItemIname, part.ItemNum * rate / 100);
            DataSource.Bind(row.GameObject, part.ItemParam);
        });
        if (cost?.ApNum > 0) rows.Add(stamina.AddCopy(row => row.needed = cost.GetCalcCampaignCostAP(area.AreaIname)));
        rows.ForEach(static row => row.Refresh());
        return rows;
    }

    public bool IsEnoughCost() => Owned >= needed;

    public void Refresh()
    {
        GameUtility.SetText(CostNum, needed);
        GameUtility.SetText(Amount, DisplayCapNum > 0 ? Math.Min(Owned, DisplayCapNum) : Owned);
        CostNum.OrNull()?.Color = IsEnoughCost() ? AdventureInks.Enough : AdventureInks.Short;
    }
}
