using static VIDA.eOverWritePartyType;

namespace VIDA;

/// <summary>
/// Three units for an attack or a guard. They come in what was prepared for the war, and what is changed here counts for this party
/// alone: the server learns of it when they set out. A party that has won can only be looked at.
/// </summary>
public class GvGPartyWindow : PartyWindow2
{
    /// <summary>The party that set out last is kept among the teams under this number.</summary>
    private const int GVG_OVERWRITE_PARTYNUM = 0;

    /// <summary>A button for each of the teams that are kept ready.</summary>
    public GameObject GvGTeamTemplate;
    public Label GoText, NodeNameText;
    public Slider StaminaSlider;

    /// <summary>Shows where they will fight.</summary>
    public GameObject Ground;

    /// <summary>Says that the party goes on as it is.</summary>
    public GameObject UnitLockObject;

    /// <summary>The gauge of a slot, and its mark for who has fallen.</summary>
    public string HPBarObjectName = "gauge_hp", DeadObjectName = "dead";

    private static GvGManager War => GvGManager.Instance!;

    private static bool IsForGuard => War.SelectedNode.IsOwn;

    private static bool isConsecutiveWins => War.GoesOnAsItIs;

    /// <summary>Some days only a few may fight.</summary>
    protected override int AvailableUnitCount => War.CurrentRuleUnitCount > 0 ? Math.Max(War.CurrentRuleUnitCount - War.UsedUnitTodayCount, 0) : base.AvailableUnitCount;

    /// <summary>After a closer look at a member, the party keeps what was changed there, and shows a new level.</summary>
    public override void Activated(int pinID)
    {
        if (pinID is PIN_INPUT_FORCE_REFRESH or PIN_INPUT_FORCE_REFRESH_NOTEAM && !isConsecutiveWins) SaveTeamPresets();
        else base.Activated(pinID);
    }

    protected override void Init()
    {
        GoText.Text = LocalizedText.Get(IsForGuard ? "sys.GVG_BTN_DEFENSEGO" : "sys.GVG_BTN_OFFENSEGO");
        NodeNameText.Text = War.SelectedNode.NodeParam.Name;
        UnitLockObject.SetActive(isConsecutiveWins);
        Ground.Show(Hub.FindQuest(War.SelectedNode.NodeParam.QuestId));
        var ready = War.GvGPresetList.Where(static preset => !isConsecutiveWins && preset.PartyNo > 0 && Array.Exists(preset.Units, static id => id != 0)).OrderBy(static preset => preset.PartyNo);
        GvGTeamTemplate.Repeat(ready, (row, preset) =>
        {
            row.InChildren<Label>()!.Text = preset.Title;
            row.Get<VIDA_Button>()!.AddListener(_ => OnGvGPresetTeamChange(preset));
        });
        if (!isConsecutiveWins) return;
        foreach (var button in new[] { BreakupButton, RecommendTeamButton, ChangeLeaderSkillButton }) GameUtility.SetGameObjectActive(button, false);
        BreakupButton = null;
        RecommendTeamButton = null;
        ChangeLeaderSkillButton = null;
        ShowForwardButton = false;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        if (Instance is not null) return; // the next one is open already
        UnitOverWriteUtility.DestroyTempParty(GvGTemp);
        GlobalVars.OverWritePartyType.Set(None);
    }

    protected override void LoadTeam(EditPartyTypes type)
    {
        GlobalVars.OverWritePartyType.Set(GvGTemp);
        ReloadPartyUnits();
        (mMaxTeamCount, mCurrentTeamIndex, mCurrentSupport) = (1, 0, null);
        UnitData?[] units = isConsecutiveWins ? [.. War.SelfParty!.Units] : War.GvGPresetList.Find(static preset => preset.PartyNo == GVG_OVERWRITE_PARTYNUM) is { } last ? UnitsOf(last) : [];
        mTeams = [new PartyEditData(units, "", Player.FindPartyOfType(PlayerPartyTypes.GvG))];
        ValidateSupport(1);
        // A guard stays out for days, so the player chooses it.
        if (!isConsecutiveWins && !IsForGuard && Array.TrueForAll(CurrentParty!.Units, static unit => unit is null)) CurrentParty.SetUnits(Strongest);
        if (isConsecutiveWins) ShowHealth();
        else
        {
            Dress();
            SetUnitOverWriteTeams(type);
        }
        ShowCurrentTeam();
    }

    protected override void SetUnitOverWriteTeams(EditPartyTypes type)
    {
        if (!isConsecutiveWins) mTeams = UnitOverWriteUtility.ApplyTeams(mTeams, GvGTemp)!;
    }

    /// <summary>The party has changed.</summary>
    protected override void SaveTeamPresets()
    {
        Dress();
        Refresh(true);
    }

    /// <summary>The cards are theirs in this party alone.</summary>
    protected override bool AutoEquipConceptCardToParty()
    {
        var cards = GetEquipConceptCardToParty();
        foreach (var (unit, card) in cards)
            UnitOverWriteUtility.SetTempConceptCard(GvGTemp, unit, [card, .. CurrentParty!.Units.First(member => member?.UniqueID == unit)!.ConceptCards.Skip(1).Select(static other => other?.UniqueID ?? 0)]);
        if (cards.Count > 0) SaveTeamPresets();
        return false;
    }

    protected override void UnitList_OnSelect_RefreshOverWrite(UnitData? unit)
    {
    }

    protected override void OnUnitSlotClick(GenericSlot slot, bool interactable)
    {
        if (isConsecutiveWins) return;
        if (CurrentParty!.Units.ElementAtOrDefault(Array.IndexOf(UnitSlots, slot)) is not null || CheckUsedUnitCount(1)) base.OnUnitSlotClick(slot, interactable);
        else Tell("sys.GVG_RULE_USED_UNITCOUNT_OVER");
    }

    protected override void OnForwardOrBackButtonClick(VIDA_Button button)
    {
        if (!button.IsInteractable()) return;
        int count = CurrentParty!.Units.Count(static unit => unit is not null), least = IsForGuard ? War.GvGPeriod!.DefenseUnitMin : 0;
        if (button != CurrentForwardButton) Fire(PIN_OUTPUT_BACK);
        else if (!CheckUsedUnitCount(0)) Tell("sys.GVG_RULE_USED_UNITCOUNT_OVER");
        else if (count < least) UIUtility.SystemMessage(LocalizedText.Get("sys.GVG_DEFENSE_UNITCOUNT_NOT_ENOUGH", least), null);
        else if (count == 0) Fire(PIN_OUTPUT_BACK);
        else if (!CheckMember(count)) return;
        else if (IsForGuard) UIUtility.ConfirmBox(LocalizedText.Get("sys.GVG_DEFENSE_CONFIRM"), _ => SetOut(), null);
        else SetOut();
    }

    private void OnGvGPresetTeamChange(GvGPresetPartyUnits preset)
    {
        ReloadPartyUnits();
        CurrentParty!.SetUnits(UnitsOf(preset));
        SaveTeamPresets();
    }

    private static void Tell(string key) => UIUtility.SystemMessage(LocalizedText.Get(key), null);

    private static void ReloadPartyUnits()
    {
        UnitOverWriteUtility.DestroyTempParty(GvGTemp);
        UnitOverWriteUtility.CreateTempParty(GvGTemp, Player.FindPartyOfType(PlayerPartyTypes.GvG).MAX_UNIT);
    }

    private void SetOut()
    {
        Dress(); // with what was changed since
        War.SetOverWriteParty(UnitOverWriteUtility.PartiesOf(GvGTemp).FirstOrDefault());
        Fire(PIN_OUTPUT_GO);
    }

    /// <summary>Those of a team who may still set out today.</summary>
    private UnitData?[] UnitsOf(GvGPresetPartyUnits preset) =>
        [.. preset.Units.Select(Player.FindUnitDataByUniqueID).Where(unit => unit is not null && mCurrentQuest?.IsEntryQuestCondition(unit) != false).Take(Player.FindPartyOfType(PlayerPartyTypes.GvG).MAX_UNIT)];

    /// <param name="more">How many would join those who are in the party.</param>
    private bool CheckUsedUnitCount(int more)
    {
        int most = War.CurrentRuleUnitCount;
        return most < 1 || War.UsedUnitTodayCount + CurrentParty!.Units.Count(static unit => unit is not null) + more <= most;
    }

    /// <summary>Whoever is new in the party comes in what was prepared for the war.</summary>
    private void Dress()
    {
        var units = CurrentParty!.Units;
        var known = UnitOverWriteUtility.LoadoutsOf(GvGTemp).Select(static loadout => loadout.UniqueID).ToList();
        for (int i = 0; i < units.Length; i++)
        {
            if (units[i] is not { } unit) continue;
            var own = Player.FindUnitDataByUniqueID(unit.UniqueID);
            units[i] = known.Contains(unit.UniqueID) ? UnitOverWriteUtility.Apply(own, GvGTemp) : UnitOverWriteUtility.Apply(UnitOverWriteUtility.CopyTempPartyInvalidSkillCommonToGvG(own), GvGPreset);
        }
        UnitOverWriteUtility.CopyTempParty(GvGTemp, units);
        DuplicateNotifyRemoveItem(units.OfType<UnitData>().Where(unit => !known.Contains(unit.UniqueID)));
        SetRemoveUsedItem();
        War.SetPresetEntryParty([.. CurrentParty.Units.Select(static unit => unit?.UniqueID ?? 0)], GVG_OVERWRITE_PARTYNUM);
    }

    /// <summary>What others here wear stays with them.</summary>
    private static void DuplicateNotifyRemoveItem(IEnumerable<UnitData> newcomers)
    {
        var lost = newcomers.Select(static unit => UnitOverWriteUtility.RemoveTempDoubles(GvGTemp, unit.UniqueID)).ToList();
        var (artifacts, cards, runes) = (lost.Exists(static kinds => kinds.Artifacts), lost.Exists(static kinds => kinds.Cards), lost.Exists(static kinds => kinds.Runes));
        if (artifacts || cards || runes) Tell($"sys.OVER_WRITE_PARTY_SET_UNIT_NOTIFY{(artifacts && cards && runes ? 1 : artifacts ? 2 : cards ? 3 : 4)}");
    }

    /// <summary>So does what has fought elsewhere today.</summary>
    private static void SetRemoveUsedItem()
    {
        if (War.GvGUsedList.RemoveUnitUsedItems(GvGTemp)) Tell("sys.GVG_USEDITEM_EQUIP");
    }

    private void ShowHealth()
    {
        var party = War.SelfParty!;
        foreach (var card in CardSlots) GameUtility.SetButtonIntaractable(card.OrNull()?.SelectButton, false);
        StaminaSlider.Value = GvGPartyContent.StaminaOf(party.WinNum);
        foreach (var (slot, unit) in UnitSlots.Zip(party.Units))
        {
            if (Array.Find(slot!.GameObject.AllInChildren<Slider>(inactive: true), gauge => gauge.GameObject.Name == HPBarObjectName) is not { } gauge) continue;
            gauge.GameObject.SetActive(true);
            gauge.Value = unit.HP < 0 ? 1 : (float)unit.HP / unit.Status.param.hp;
            GameUtility.SetGameObjectActive(slot.Transform.Find(DeadObjectName), unit.HP == 0);
        }
    }
}
