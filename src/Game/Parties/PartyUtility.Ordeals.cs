namespace VIDA;

// An ordeal is fought by several teams, one after the other.
public static partial class PartyUtility
{
    /// <param name="validateOnly">Asks without telling the player, and leaves stamina aside.</param>
    public static bool ValidateOrdealTeams(QuestParam? quest, List<PartyEditData> teams, List<SupportData?>? supports, bool validateOnly)
    {
        if (quest != null && !validateOnly && Player.Stamina < quest.RequiredApWithPlayerLv(Player.Lv))
        {
            GameManager.Instance.StartBuyStaminaSequence(true);
            return false;
        }
        if (teams.Exists(static team => team.Units.All(static unit => unit == null))) return Refuse("sys.PARTYEDITOR_CANTSTART");
        if (quest == null) return true;
        foreach (var team in teams)
        {
            if (!team.Units.Take(team.PartyData.MAX_UNIT).Any(static unit => unit != null)) return Refuse("sys.PARTYEDITOR_CANTSTART");
            if (!quest.IsEntryQuestCondition(team.Units, out string error)) return Refuse(error);
        }
        foreach (var support in supports ?? [])
            if (support?.Unit is { } unit && !quest.IsEntryQuestCondition(unit, out string error)) return Refuse(error);
        return true;

        bool Refuse(string key)
        {
            if (!validateOnly) UIUtility.NegativeSystemMessage("", LocalizedText.Get(key), null);
            return false;
        }
    }

    /// <summary>Whether the player has to be asked first; then the way on is the answer's.</summary>
    public static bool CheckWarningForOrdealTeams(List<PartyEditData> teams, Action? okAction)
    {
        var twice = teams.SelectMany(static team => UnitSameGroupParam.IsSameUnitInParty(team.Units) ?? []);
        string names = string.Join(LocalizedText.Get("sys.PARTYEDITOR_SAMEUNIT_PLUS"), twice.Select(static group => group.GetGroupUnitAllNameText()));
        if (names.Length > 0)
        {
            UIUtility.SystemMessage(LocalizedText.Get("sys.PARTY_SAMEUNIT_INPARTY", names), null);
            return true;
        }
        if (!teams.Exists(static team => team.Units.Count(static unit => unit != null) < team.PartyData.MAX_MAINMEMBER)) return false;
        UIUtility.ConfirmBox(LocalizedText.Get("sys.PARTYEDITOR_PARTYNOTFULL"), _ => okAction?.Invoke(), null);
        return true;
    }

    /// <summary>Nobody may stand in two places.</summary>
    public static bool IsTeamLegalForOrdealQuest(QuestParam? quest, List<PartyEditData> teams)
    {
        var members = teams.SelectMany(static team => team.Units).OfType<UnitData>().ToList();
        return members.DistinctBy(static unit => unit.UniqueID).Count() == members.Count;
    }

    public static bool ResetToDefaultTeamIfNeededForOrdealQuest(QuestParam? quest, List<PartyEditData> teams)
    {
        if (IsTeamLegalForOrdealQuest(quest, teams)) return true;
        teams[0].Reset();
        return false;
    }
}
