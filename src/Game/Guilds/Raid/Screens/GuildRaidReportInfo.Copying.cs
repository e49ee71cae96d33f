namespace VIDA;

// Copying a party into one of the player's own teams: the same units, with the same main cards as far as the player has them.
public partial class GuildRaidReportInfo
{
    private enum MessageType { NO_LEADER, NO_CARD_LS, NOT_PERFECT, SUCCESS }

    private UnitData TheirLeader => ReportData.Deck[0]!;

    public override void Activated(int pinID)
    {
        if (pinID == PIN_IN_COPY) CopyParty();
    }

    /// <summary>Guests come along to quests only.</summary>
    private static UnitData? OwnOf(UnitData? theirs) => Player.FindUnitDataByUnitID(theirs?.UnitID) is { IsRental: false } own ? own : null;

    private void CopyParty()
    {
        var own = ReportData.Deck.ConvertAll(static theirs => OwnOf(theirs));
        if (own is not [not null, ..])
        {
            Tell(MessageType.NO_LEADER);
            return;
        }
        var teams = Teams();
        teams[TeamPulldown.Selection].Reset();
        teams[TeamPulldown.Selection].SetUnits([.. own]);
        PartyUtility.SaveTeamPresets(PartyWindow2.EditPartyTypes.GuildRaid, TeamPulldown.Selection, teams, false);

        var changes = ChooseCards([.. ReportData.Deck.Zip(own)], Player.Units!, Player.ConceptCards, out bool hasAll);
        IsPerfect = hasAll && own.OfType<UnitData>().Count() == ReportData.Deck.OfType<UnitData>().Count();
        IsChangeCardLeader = changes.Exists(change => change.Key == own[0]!.UniqueID);
        if (changes.Count == 0) LeadAlike();
        else Network.RequestAPI(new ReqSetConceptCardList(changes, OnCards, Vrn.Network.Encoding.EncodingTypes.ESerializeCompressMethod.TYPED_MESSAGE_PACK));
    }

    /// <summary>
    /// Which main cards have to change hands, by unit; 0 takes a card off. Of several copies it is the one of the same level, or else the
    /// highest. Nobody in the party loses a card to a later member.
    /// </summary>
    /// <param name="party">Each unit of the report with the player's own.</param>
    /// <param name="units">All of the player's.</param>
    /// <param name="cards">All of the player's.</param>
    /// <param name="hasAll">Whether everybody wears what their counterpart does.</param>
    public static List<KeyValuePair<long, long>> ChooseCards(
        (UnitData? Theirs, UnitData? Own)[] party, IEnumerable<UnitData> units, IEnumerable<ConceptCardData> cards, out bool hasAll)
    {
        hasAll = true;
        var worn = units.Where(static unit => unit.MainConceptCard is not null).ToDictionary(static unit => unit.UniqueID, static unit => unit.MainConceptCard!.UniqueID);
        var inSubSlots = units.Select(static unit => unit.SubConceptCard?.UniqueID ?? 0).ToHashSet();
        var (placed, changes) = (new HashSet<long>(), new List<KeyValuePair<long, long>>());
        foreach (var (theirs, own) in party)
        {
            if (theirs is null || own is null) continue;
            var model = theirs.MainConceptCard;
            long before = worn.GetValueOrDefault(own.UniqueID), chosen = model is null || own.SubConceptCard?.Param.iname == model.Param.iname ? 0
                : cards.Where(card => card.Param.iname == model.Param.iname && !inSubSlots.Contains(card.UniqueID) && !placed.Any(unit => worn.GetValueOrDefault(unit) == card.UniqueID))
                    .OrderByDescending(card => (card.Lv == model.Lv, card.Lv)).ThenBy(static card => card.UniqueID).FirstOrDefault()?.UniqueID ?? 0;
            hasAll &= model is null || chosen != 0;
            placed.Add(own.UniqueID);
            if (chosen == before) continue;
            if (chosen != 0 && worn.FirstOrDefault(pair => pair.Value == chosen) is { Value: not 0 } wearer) worn.Remove(wearer.Key);
            worn[own.UniqueID] = chosen;
            changes.Add(chosen == 0 ? new(0, before) : new(own.UniqueID, chosen));
        }
        return changes;
    }

    private void OnCards(WWWResult www)
    {
        if (PartyWindow2.TakeMainCards(www) && this) LeadAlike();
    }

    /// <summary>The leader leads with the card's skill if the one in the report did, and with its own otherwise.</summary>
    private void LeadAlike()
    {
        var leader = Player.FindUnitDataByUnitID(TheirLeader.UnitID)!;
        bool wanted = TheirLeader.IsEquipConceptLeaderSkill(), isSo = leader.IsEquipConceptLeaderSkill();
        if (wanted == isSo || wanted && leader.MainConceptCard is null) TellOutcome();
        else if (!wanted || leader.MainConceptCard!.LeaderSkillIsAvailable()) Network.RequestAPI(new ReqSetConceptLeaderSkill(leader.UniqueID, wanted, OnLead));
        else Tell(IsPerfect || !IsChangeCardLeader ? MessageType.NO_CARD_LS : MessageType.NOT_PERFECT);
    }

    private void OnLead(WWWResult www)
    {
        if (GrowthAnswer.Apply(www) && this) TellOutcome();
    }

    private void TellOutcome() => Tell(IsPerfect ? MessageType.SUCCESS : MessageType.NOT_PERFECT);

    private static void Tell(MessageType outcome) => Tell("sys.GUILDRAID_COPY_PARTY_" + (outcome == MessageType.SUCCESS ? "" : "FAILED_") + outcome);

    private static List<PartyEditData> Teams()
    {
        var teams = PartyUtility.LoadTeamPresets(PlayerPartyTypes.GuildRaid, out _) ?? [];
        while (teams.Count < PartyWindow2.EditPartyTypes.GuildRaid.GetMaxTeamCount())
            teams.Add(new(PartyUtility.CreateDefaultPartyNameFromIndex(teams.Count), Player.FindPartyOfType(PlayerPartyTypes.GuildRaid)));
        return teams;
    }
}
