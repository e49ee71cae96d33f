/*
 * Builds the party screens for duel and arena on top of PartyWindow2. The base class offers three
 * free places and saves after a pick, a breakup or an automatic choice of cards, all through
 * UnitList_OnSelect_RefreshOverWrite. Once saved, the screen is refreshed and DuplicateNotify
 * warns about shared outfits. DuelPartyWindow adds only its map, while ArenaPartyWindow adds
 * locked places and switches between two party types by tabs. GlobalVars.OverWritePartyType has to
 * match the party type on show, since the lookups of wearers go by it.
 */
namespace VIDA;

/// <summary>The party of three for battles that fight themselves. Every pick is saved at once, since outfits belong to the party.</summary>
public abstract class ContestPartyWindow : PartyWindow2
{
    public GameObject? mMapInfo, mRestTimeRoot;
    public Label? mRestTimeText;

    /// <summary>Tells the player if somebody else in this kind of party wears what the unit has.</summary>
    public static void DuplicateNotify(UnitData? unit)
    {
        if (unit is null) return;
        var type = GlobalVars.OverWritePartyType.Get();
        bool artifact = (unit.CurrentJob?.Artifacts ?? []).Any(id => IsOther(UnitOverWriteUtility.GetEquipedUnitId(Player.FindArtifactByUniqueID(id), type)));
        bool card = (unit.ConceptCards ?? []).Any(worn => worn != null && IsOther(UnitOverWriteUtility.GetEquipedUnitId(worn, type)));
        // Only an artifact shared gives the text ending in 2, only a card 3, and both together 1.
        if (artifact || card) UIUtility.SystemMessage(LocalizedText.Get($"sys.OVER_WRITE_PARTY_SET_UNIT_NOTIFY{(!card ? 2 : !artifact ? 3 : 1)}"), null);

        // A negative wearer means that nobody has it, and the unit itself is no conflict.
        bool IsOther(long wearer) => wearer >= 0 && wearer != unit.UniqueID;
    }

    protected static PartySlotData Slot(PartySlotType type, PartySlotIndex index) => new(type, null, index);

    protected void ShowMap(bool timed, string left)
    {
        mMapInfo.Show(Hub.FindQuest(GlobalVars.SelectedQuestID));
        GameUtility.SetGameObjectActive(mRestTimeRoot, timed);
        GameUtility.SetText(mRestTimeText, left);
    }

    protected override void CreateSlots_Arena(ref List<PartySlotData> mainSlots, ref PartySlotData? supportSlot, ref List<PartySlotData> subSlots) =>
        mainSlots.AddRange(new[] { PartySlotIndex.Main1, PartySlotIndex.Main2, PartySlotIndex.Main3 }.Select(static index => Slot(PartySlotType.Free, index)));

    /// <summary>
    /// The base breaks the team up first, so that the save which follows holds the result. The null
    /// unit keeps DuplicateNotify silent.
    /// </summary>
    public override void BreakupTeam()
    {
        base.BreakupTeam();
        UnitList_OnSelect_RefreshOverWrite(null);
    }

    /// <summary>What its members wear here, cards among it, is known once the server has the party.</summary>
    protected override bool AutoEquipConceptCardToParty()
    {
        UnitList_OnSelect_RefreshOverWrite(null);
        return true;
    }

    /// <summary>
    /// Refresh and notice wait in the callback of SaveParty, because they look at what units wear
    /// once the party is saved. Party types without loadouts of their own are neither saved nor
    /// refreshed here.
    /// </summary>
    protected override void UnitList_OnSelect_RefreshOverWrite(UnitData? unit)
    {
        if (!UnitOverWriteUtility.IsNeedOverWrite(mCurrentPartyType)) return;
        SaveParty(() =>
        {
            Refresh(true);
            DuplicateNotify(unit);
        });
    }
}

/// <summary>
/// Keeps the three places of its base as they are and takes the time limit of the map from
/// DuelMapInfo.
/// </summary>
public class DuelPartyWindow : ContestPartyWindow
{
    protected override void Init()
    {
        DuelMapInfo.GetMapInfoViewData(out bool timed, out string left, out _);
        ShowMap(timed, left);
    }
}

/// <summary>Has a tab for those who attack and one for those who defend.</summary>
public class ArenaPartyWindow : ContestPartyWindow
{
    public Label? mPartyDescText;

    /// <summary>Attack, then defence.</summary>
    public Toggle[] SideTabs = [];

    public void OnTeamTabChange_Arena(int tab)
    {
        // Unsaved changes belong to the side being left, so the party type may change only after
        // they are saved. A clean party switches at once.
        if (IsPartyDirty) SaveParty(Change);
        else Change();

        void Change()
        {
            // A tab other than 0 or 1 keeps the present type. The global type is set right after,
            // before Refresh, so that both agree when the party is drawn.
            PartyType = mCurrentPartyType = tab switch { 0 => EditPartyTypes.Arena, 1 => EditPartyTypes.ArenaDef, _ => mCurrentPartyType };
            GlobalVars.OverWritePartyType.Set(UnitOverWriteUtility.EditPartyType2OverWritePartyType(mCurrentPartyType));
            Refresh(false);
            Refresh_DescText();
            Refresh_ToggleInteractable();
        }
    }

    protected override void Init()
    {
        ArenaWindow.GetMapInfoViewData(out bool timed, out string left, out _);
        ShowMap(timed, left);
        Refresh_DescText();
        Refresh_ToggleInteractable();
        // The handlers are added after the tabs got their first state, so setting that state can't
        // start a switch.
        foreach (var (i, tab) in SideTabs.Index())
        {
            tab.Changed.Add(on =>
            {
                // A switch of tabs changes two toggles; only the one turned on may act.
                if (on) OnTeamTabChange_Arena(i);
            });
        }
    }

    protected override void OnDestroy()
    {
        ArenaWindow.Instance?.SyncArenaGlobalVars();
        base.OnDestroy();
    }

    /// <summary>
    /// Adds to the base's three free places a locked fourth, a locked support and two locked
    /// substitutes, so three units remain the limit.
    /// </summary>
    protected override void CreateSlots_Arena(ref List<PartySlotData> mainSlots, ref PartySlotData? supportSlot, ref List<PartySlotData> subSlots)
    {
        base.CreateSlots_Arena(ref mainSlots, ref supportSlot, ref subSlots);
        mainSlots.Add(Slot(PartySlotType.Locked, PartySlotIndex.Main4));
        supportSlot = Slot(PartySlotType.Locked, PartySlotIndex.Support);
        subSlots.AddRange([Slot(PartySlotType.Locked, PartySlotIndex.Sub1), Slot(PartySlotType.Locked, PartySlotIndex.Sub2)]);
    }

    private void Refresh_DescText() => GameUtility.SetText(mPartyDescText,
        LocalizedText.Get(mCurrentPartyType == EditPartyTypes.ArenaDef ? "sys.ARENA_TAB_DEFENSE_TEAM_TITLE" : "sys.ARENA_TAB_ATTACE_TEAM_TITLE"));

    private void Refresh_ToggleInteractable()
    {
        foreach (var (i, tab) in SideTabs.Index())
        {
            // Tab 1 is on for defence, tab 0 for anything else. The tab that is on can't be
            // pressed, so it can't be turned off or chosen twice.
            GameUtility.SetToggle(tab, i == (mCurrentPartyType == EditPartyTypes.ArenaDef ? 1 : 0));
            tab.Interactable = !tab.IsOn;
        }
    }
}
