/*
 * Reads the arena party, shows it in the duel's room and lends the slot helpers to other duel
 * screens. Slots have to be made by CreatePartyUnitImages before SetupPartyUnits can fill them.
 * RefreshParty stores CurrentPartyUnits and the total combat power, which DuelReady reads later.
 */
namespace VIDA;

// The party that duels, which is the arena's.
public partial class DuelTop
{
    public GameObject? PartyInfo, PartyUnitImageTemplate;
    public Button? ChangeLeaderSkillButton;

    /// <summary>At the way to the party, while a member could keep a free card.</summary>
    public GameObject? LacksCard;
    public Label? PartyTotalCombatPowerText;

    private readonly List<GameObject> mCreatedPartyUnitImages = [];

    public List<UnitData?> CurrentPartyUnits { get; private set; } = [];
    public long CurrentPartyTotalCombatPower { get; private set; }

    /// <summary>Makes the places that are still missing.</summary>
    public static void CreatePartyUnitImages(GameObject? template, List<GameObject> slots)
    {
        while (template && slots.Count < ContestParts.Party.MAX_UNIT) slots.Add(template!.AddCopy(PlayerPartyTypes.Arena));
    }

    /// <summary>
    /// Matches units to slots by index. Slots beyond the last unit are shown as empty, units beyond
    /// the last slot are not shown, and a slot without a SerializeValueBehaviour is passed over.
    /// </summary>
    public static void SetupPartyUnits(IReadOnlyList<UnitData?> units, List<GameObject> slots, UnitData? leader)
    {
        // Outside a season the list is empty, so no unit is marked for a bonus.
        var bonuses = Hub.GetCurrentDuelSeason()?.BonusUnits ?? [];
        foreach (var (i, slot) in slots.Index())
        {
            if (slot.Get<SerializeValueBehaviour>()?.list is not { } parts) continue;
            var unit = units.ElementAtOrDefault(i);
            parts.SetActive("unit_info_root", unit != null);
            parts.SetActive("empty", unit == null);
            // The null test matters: without a leader, an empty slot would otherwise equal the
            // null leader and be marked.
            parts.SetActive("leader", unit != null && unit == leader);
            parts.SetActive("same_unit", unit != null && UnitSameGroupParam.IsSameUnitInParty([.. units], unit.UnitID!));
            parts.SetActive("bonus_unit", unit != null && bonuses.Exists(group => group.Units.Contains(unit.UnitID!)));
            slot.Show(unit);
        }
    }

    /// <summary>Others tell of no leader: theirs stands where the player's does.</summary>
    internal static UnitData? LeaderOf(IReadOnlyList<UnitData?> units) => units.ElementAtOrDefault(ContestParts.Party.LeaderIndex);

    private void RefreshParty()
    {
        // Keeps one entry for each place of the party, so indices still match the slots and
        // LeaderIndex.
        CurrentPartyUnits = [.. ContestParts.Party.ToUnits().Select(static unit => UnitOverWriteUtility.Apply(unit, PlayerPartyTypes.Arena))];
        var leader = LeaderOf(CurrentPartyUnits);
        GameUtility.SetGameObjectActive(LacksCard, ContestParts.LacksCard(CurrentPartyUnits));
        SetupPartyUnits(CurrentPartyUnits, mCreatedPartyUnitImages, leader);
        GameUtility.SetButtonIntaractable(ChangeLeaderSkillButton, ContestParts.CanLeadWithCard(leader));
        // Stores the total and shows it in one step, so label and property agree.
        GameUtility.SetText(PartyTotalCombatPowerText, CurrentPartyTotalCombatPower = PartyUtility.CalcTotalCombatPower(CurrentPartyUnits));
        // Without a leader the earlier selection stays.
        if (leader != null) GlobalVars.SelectedLSChangeUnitUniqueID.Set(leader.UniqueID);
        PartyInfo.Show(ContestParts.Party);
    }
}
