namespace VIDA;

// Who is in the list, and who of them may be chosen for what.
public partial class UnitListRootWindow
{
    private bool IsPartyEdit => m_EditType is UnitListWindow.EditType.PARTY or UnitListWindow.EditType.PARTY_TOWER or UnitListWindow.EditType.PARTY_VERSUS
        or UnitListWindow.EditType.ADVENTURE;

    private AdventureMenu? Expedition => GetData<AdventureMenu>(UnitListWindow.DATA_ADVENTURE_MENU);

    private void CreateUnitList()
    {
        var element = (EElement)GetData(UnitListWindow.DATA_ELEMENT, 0);
        if (m_EditType == UnitListWindow.EditType.SUPPORT) GlobalVars.OverWritePartyType.Set(UnitOverWriteUtility.Element2OverWritePartyType(element));
        var units = GetData<UnitData[]>(UnitListWindow.DATA_UNITS) ?? GameManager.Instance.Player.Units?.ToArray() ?? [];
        List<UnitListWindow.Data> entries = [.. units.Select(static unit => new UnitListWindow.Data(UnitOverWriteUtility.Apply(unit, GlobalVars.OverWritePartyType)!))];
        switch (m_EditType)
        {
            case var _ when IsPartyEdit:
                MarkParty(entries);
                break;
            case UnitListWindow.EditType.EQUIP or UnitListWindow.EditType.SHOP_EQUIP:
                foreach (var entry in entries) (entry.interactable, entry.refusal) = (entry.unit!.CheckEnableEnhanceEquipment(), "sys.UNITLIST_NO_EQUIP");
                break;
            case UnitListWindow.EditType.SUPPORT when GetData<UnitData>(UnitListWindow.DATA_UNIT) is { } lent:
                foreach (var entry in entries) entry.partySelect = entry.GetUniq() == lent.UniqueID;
                if (element != EElement.None) entries.Insert(0, EmptyEntry());
                break;
            case UnitListWindow.EditType.GUILD_TRAINING when GuildTrainingWindow.Instance is { } ground:
                MarkTrainees(entries, ground);
                break;
            case UnitListWindow.EditType.PIECE_EXCHANGE:
                var excluded = GameManager.Instance.MasterParam.ConvertUnitPieceExclude ?? [];
                entries.RemoveAll(entry => excluded.Any(exclusion => exclusion.unit_piece_iname == entry.param!.piece));
                break;
        }
        SetEntries(UNITLIST_KEY, entries);
    }

    /// <summary>Those who could join for shards, the nearest first, and then in the order of their shards in the bag.</summary>
    private void CreatePieceList()
    {
        var (hub, now) = (GameManager.Instance, TimeManager.ServerTime);
        SetEntries(PIECELIST_KEY, [.. (hub.MasterParam.Items ?? []).Where(static item => item.type == EItemType.UnitPiece)
            .Select(item => hub.MasterParam.GetUnitParamForPiece(item.iname, false)).OfType<UnitParam>()
            .Where(unit => unit.IsSummon && unit.CheckAvailable(now) && !hub.Player.Owns(unit.iname))
            .Select(static unit => new UnitListWindow.Data(unit))
            .Where(static entry => entry.unlockable)
            .OrderByDescending(static entry => entry.pieceAmount).ThenByDescending(static entry => entry.param!.rare)]);
    }

    private void SetEntries(string key, List<UnitListWindow.Data> entries)
    {
        if (!m_Dict.TryGetValue(key, out var list)) m_Dict[key] = list = new ListData();
        list.data = entries;
        foreach (var entry in entries) entry.RefreshTabMask();
    }

    private static UnitListWindow.Data EmptyEntry()
    {
        var empty = new UnitListWindow.Data(UnitListWindow.Data.Empty);
        empty.RefreshPartySlotPriority();
        return empty;
    }

    private static void MarkTrainees(List<UnitListWindow.Data> entries, GuildTrainingWindow ground)
    {
        entries.RemoveAll(static entry => !GuildTrainingWindow.IsEnableTrainingSetting(entry.param!.iname) || GuildTrainingWindow.IsTrainingUnitPeriodOut(entry.param.iname));
        var training = ground.GetCurrentUnitList();
        foreach (var entry in entries)
        {
            string iname = entry.param!.iname;
            entry.partyMainSlot = Array.FindIndex(training, unit => unit?.UnitID == iname);
            entry.partySelect = entry.partyMainSlot == ground.GetSetSlotNo - 1;
            entry.RefreshPartySlotPriority();
            (entry.guild_training_drop, entry.guild_training_time) = (ground.IsEnableCampaign(iname, forTime: false), ground.IsEnableCampaign(iname, forTime: true));
            entry.guild_training_limited = GuildTrainingWindow.IsLimitedUnit(iname);
        }
        if (training[ground.GetSetSlotNo - 1] != null) entries.Insert(0, EmptyEntry());
    }

    private void MarkParty(List<UnitListWindow.Data> entries)
    {
        int slot = GetData(UnitListWindow.DATA_SELECTSLOT, -1);
        var teams = GetData<PartyEditData[]>(UnitListWindow.DATA_PARTY);
        int index = GetData(UnitListWindow.DATA_PARTY_INDEX, -1);
        if (teams?.ElementAtOrDefault(index) is not { } team || slot < 0 || slot >= team.PartyData.MAX_UNIT) return;
        var quest = GetData<QuestParam>(UnitListWindow.DATA_QUEST);
        if (quest?.IsGvG == true && GvGManager.Instance?.CurrentRule?.GetDisableUnits(GameManager.Instance.Player.Units!) is { } barred)
            entries.RemoveAll(entry => entry.unit is not null && barred.Exists(unit => unit.UniqueID == entry.unit.UniqueID));
        MarkMembers(entries, team, slot);
        if (team.Units[slot] != null && (slot != 0 || Expedition is not null || GetData<bool>(UnitListWindow.DATA_HEROONLY))) entries.Insert(0, EmptyEntry());
        var placed = CreateUnitSameList(team, slot, quest);
        foreach (var entry in entries)
        {
            if (entry.unit is not { } unit) continue;
            entry.hasRanks = Expedition is null;
            bool isMember = entry.partyMainSlot != -1 || entry.partySubSlot != -1;
            if (GlobalVars.OverWritePartyType.Get() is eOverWritePartyType.GvGPreset or eOverWritePartyType.GvGTemp && GvGManager.Instance is { } war)
                (entry.gvgUsedUnit, entry.gvgPresetNum) = (war.FindUsedUnit(unit.UniqueID)?.remainDay ?? 0, war.GetPresetPartyNum(unit.UniqueID));
            string error = "";
            entry.interactable = quest == null || ((isMember || quest.IsUnitAllowed(unit)) && quest.IsEntryQuestCondition(unit, out error));
            entry.refusal = ShortOf(error);
            if (Expedition is { } menu)
            {
                bool isAway = menu.DispatchedUnitList.Exists(away => away.UniqueID == unit.UniqueID);
                entry.interactable = menu.CondParam?.IsUnitCond(unit, true) != false && !isAway;
                if (isAway) entry.refusal = "sys.UNITLIST_NO_AWAY";
                entry.bringsMore = AdventureManager.Instance?.CurrentAdvData?.UnitGroupList.Exists(group => group.IsInGroup(unit.UnitParam.iname)) == true;
            }
            if (quest?.type == QuestTypes.Ordeal)
            {
                entry.partyIndex = Array.FindIndex(teams, other => other.IndexOf(unit) >= 0);
                if (entry.partyIndex != -1 && entry.partyIndex != index) (entry.interactable, entry.refusal) = (false, "sys.UNITLIST_NO_TEAM");
            }
            entry.sameUnit = !placed.Exists(person => person.Iname == unit.UnitID) && placed.Exists(person => person.Group.IsInGroup(unit.UnitParam.iname));
        }
    }

    /// <summary>A word or two for what a quest's condition says in a sentence.</summary>
    private static string? ShortOf(string error) => error.Length == 0 ? null : error.Replace("sys.PARTYEDITOR_", "") switch
    {
        "ULV" => "sys.UNITLIST_NO_LEVEL",
        "JOB" or "JOBINDEX" => "sys.UNITLIST_NO_JOB",
        "ELEM" => "sys.UNITLIST_NO_ELEMENT",
        "RARITY" or "RARITY_INI" => "sys.UNITLIST_NO_RARITY",
        "BIRTH" => "sys.UNITLIST_NO_HOME",
        "sys.PARTY_UNITNOTPOSSIBLE_INPARTY" => "sys.UNITLIST_NO_DAY",
        "sys.ERROR_TOWER_DEAD_UNIT" => "sys.UNITLIST_NO_STRENGTH",
        _ when !error.StartsWith("sys.PARTYEDITOR_", StringComparison.Ordinal) => "sys.UNITLIST_NO_REST",
        _ => "sys.UNITLIST_NO_OTHER",
    };

    private static void MarkMembers(List<UnitListWindow.Data> entries, PartyEditData team, int slot)
    {
        bool isOnlyLeader = team.GetMainMemberCount() <= 1 && team.IsSubSlot(slot) && team.Units[slot] == null;
        for (int i = 0; i < team.PartyData.MAX_UNIT; i++)
        {
            if (team.Units[i] is not { } member || entries.Find(entry => entry.param?.iname == member.UnitID) is not { } found) continue;
            if (isOnlyLeader && i == 0)
            {
                entries.Remove(found); // a party needs somebody in front
                continue;
            }
            if (team.IsSubSlot(i)) found.partySubSlot = team.GetSubSlotNum(member.UniqueID);
            else found.partyMainSlot = team.GetMainSlotNum(member.UniqueID);
            found.partySelect = i == slot;
            found.RefreshPartySlotPriority();
        }
    }

    // Everybody who comes along and has other forms.
    private static List<(string Iname, UnitSameGroupParam Group)> CreateUnitSameList(PartyEditData team, int slot, QuestParam? quest)
    {
        var forced = quest?.questParty is { } party
            ? party.GetMainSubSlots().Where(static place => place.Type is PartySlotType.Forced or PartySlotType.ForcedHero).Select(static place => place.Unit)
            : quest?.units.GetList() ?? [];
        var inames = team.Units.Where((_, i) => i != slot).Select(static unit => unit?.UnitID).Concat(forced).OfType<string>();
        return [.. from iname in inames let found = GameManager.Instance.MasterParam.GetUnitSameGroup(iname) where found != null select (iname, found)];
    }
}
