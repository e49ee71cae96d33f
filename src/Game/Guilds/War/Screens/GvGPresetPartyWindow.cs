/*
 * Edits the player's numbered war teams on top of PartyWindow2. Init marks preset editing in
 * GlobalVars and in the war manager, and OnDestroy takes both marks back. LoadTeam builds one
 * editable team per number from War.GvGPresetList; from then on SaveTeamPresets rebuilds that list
 * from mTeams and fires 2101. A rename writes to the list and the current party directly and fires
 * 2102 instead.
 */
namespace VIDA;

/// <summary>The teams that the player keeps ready for the war, with outfits of their own. Every change is stored at once.</summary>
[Pin(GVG_SAVE_OVERWRITE_OUTPUT, "個別編成データの保存", PinTypes.Output, 2101)]
[Pin(GVG_SAVE_OVERWRITENAME_OUTPUT, "チーム名の変更", PinTypes.Output, 2102)]
public class GvGPresetPartyWindow : PartyWindow2
{
    public const int GVG_SAVE_OVERWRITE_OUTPUT = 2101, GVG_SAVE_OVERWRITENAME_OUTPUT = 2102;

    private static GvGManager War => GvGManager.Instance!;

    public override void Activated(int pinID)
    {
        if (pinID != PIN_INPUT_TEAM_NAME)
        {
            base.Activated(pinID);
            return;
        }
        // An empty name is dropped without an output, so the old name stays.
        if (string.IsNullOrEmpty(GlobalVars.TeamName)) return;
        War.GvGPresetRenameIndex = mCurrentTeamIndex;
        War.GvGPresetList[mCurrentTeamIndex].Name = CurrentParty!.Name = GlobalVars.TeamName;
        ShowCurrentTeam();
        Fire(GVG_SAVE_OVERWRITENAME_OUTPUT);
    }

    protected override void Init()
    {
        GlobalVars.OverWritePartyType.Set(eOverWritePartyType.GvGPreset);
        War.IsGvGPresetEditor = true;
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        GlobalVars.OverWritePartyType.Set(eOverWritePartyType.None);
        // The manager may already be gone when the window is destroyed, so this does not go
        // through War, which takes it for granted.
        if (GvGManager.Instance is { } war) war.IsGvGPresetEditor = false;
    }

    protected override void LoadTeam(EditPartyTypes type)
    {
        var party = Player.FindPartyOfType(PlayerPartyTypes.GvG);
        mMaxTeamCount = EditPartyTypes.GvG.GetMaxTeamCount();
        mTeams = [.. Enumerable.Range(1, mMaxTeamCount).Select(number =>
        {
            // Looked up by PartyNo, which counts from 1, and not by place in the list. A number
            // without a preset gets no units and the default name for number - 1.
            var preset = War.GvGPresetList.Find(known => known.PartyNo == number);
            UnitData?[] units = [.. (preset?.Units ?? []).Select(Player.FindUnitDataByUniqueID).Take(party.MAX_UNIT)];
            return new PartyEditData(units, preset?.Title ?? PartyUtility.CreateDefaultPartyNameFromIndex(number - 1), party);
        })];
        mCurrentTeamIndex = War.GvGPresetOldIndex = War.GvGPresetIndex;
        (mCurrentSupport, mIsSaving) = (null, false);
        // Brings the stored list in line with the teams just built, without firing an output.
        SaveGvGPresetParty();
        SetUnitOverWriteTeams(EditPartyTypes.GvG);
        ValidateSupport(mMaxTeamCount);
        ShowCurrentTeam();
    }

    protected override void ValidateTeam(PartyEditData team)
    {
        // A team may be empty.
    }

    protected override void SaveTeamPresets()
    {
        SaveGvGPresetParty();
        Fire(GVG_SAVE_OVERWRITE_OUTPUT);
    }

    protected override void UnitList_OnSelect_RefreshOverWrite(UnitData? unit) => ContestPartyWindow.DuplicateNotify(unit);

    protected override void OnForwardOrBackButtonClick(VIDA_Button button)
    {
        // Both buttons lead to the same output.
        if (button.IsInteractable()) Fire(PIN_OUTPUT_BACK);
    }

    // Then the places in the list are those of the teams. The party that set out last is forgotten.
    private void SaveGvGPresetParty()
    {
        War.GvGPresetIndex = mCurrentTeamIndex;
        War.GvGPresetList.Clear();
        // Numbers start at 1 to match the lookup in LoadTeam: the team at index 0 is stored as 1.
        // A team for which Deserialize returns false gets no entry.
        foreach (var (i, team) in mTeams.Index())
            if (new GvGPresetPartyUnits() is var preset && preset.Deserialize(team, i + 1)) War.GvGPresetList.Add(preset);
    }
}
