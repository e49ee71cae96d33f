namespace VIDA;

/// <summary>Makes the start records that no server sends: of battles that this device prepares itself.</summary>
internal static class StartRecord
{
    /// <summary>The given record, unless the battle needs one of its own.</summary>
    public static Json_Battle? For(SceneBattle scene, QuestParam quest, Json_Battle? given)
    {
        var record = scene.IsPlayingArenaOrDuelQuest ? ForArena(quest, scene.IsPlayingDuelQuest) : scene.IsPlayingGvGQuest ? ForGuildWar(quest) : given ?? ForOwnParty(quest);
        if (quest.type == QuestTypes.Ordeal && record.btlinfo is { ordeals: [var first, ..] } info) (info.units, info.help) = (first.units, first.help);
        return record;
    }

    private static Json_Battle ForArena(QuestParam quest, bool duel)
    {
        const int party = (int)PlayerPartyTypes.Arena;
        var player = GameManager.Instance.Player;
        GlobalVars.SelectedPartyIndex.Set(party);
        player.SetPartyCurrentIndex(party);
        return new() { btlid = 1, btlinfo = new() { qid = quest.iname, units = UnitsOf(party), seed = duel ? DuelTop.SEED : player.ArenaSeed } };
    }

    private static Json_Battle ForGuildWar(QuestParam quest)
    {
        var units = GlobalVars.GvGOffenseParty.Get()?.Units;
        return new()
        {
            btlid = 1,
            btlinfo = new()
            {
                qid = quest.iname,
                units = units is { Count: > 0 } ? [.. units.Select(static _ => new Json_BtlUnit())] : null,
                seed = GlobalVars.GvGBattleSeed,
            },
        };
    }

    private static Json_Battle ForOwnParty(QuestParam quest)
    {
        int party = GlobalVars.SelectedPartyIndex;
        var info = new Json_BtlInfo { units = UnitsOf(party), key = "" };
        if (GameManager.Instance.Player.Supports.Find(static support => support.FUID == GlobalVars.SelectedFriendID) is { Unit: not null } support)
            info.help = new Json_Support { unit = Lent(support, support.Unit) };
        if (quest.type == QuestTypes.Ordeal)
        {
            info.ordeals =
            [
                new() { units = info.units, help = info.help },
                new() { units = UnitsOf(party + 2) },
                new() { units = UnitsOf(party + 3) },
            ];
        }
        return new() { btlinfo = info };
    }

    /// <summary>None for a party that is missing or empty.</summary>
    private static Json_BtlUnit[]? UnitsOf(int index)
    {
        var parties = GameManager.Instance.Player.Partys;
        if (index < 0 || index >= parties.Count || parties[index] is not { Num: > 0 } party) return null;
        return [.. Enumerable.Range(0, party.MAX_UNIT).Select(slot => new Json_BtlUnit { iid = (int)party.GetUnitUniqueID(slot) })];
    }

    private static Json_Unit Lent(SupportData support, UnitData unit)
    {
        var record = new Json_Unit
        {
            iid = unit.UniqueID,
            iname = support.UnitID,
            exp = GameManager.Instance.MasterParam.GetUnitLevelExp(support.UnitLevel),
            lv = support.UnitLevel,
            plus = unit.AwakeLv,
            rare = support.UnitRarity,
            select = new Json_UnitSelectable { job = unit.CurrentJob?.UniqueID ?? 0 },
        };
        if (unit.MasterAbility is { } own) record.abil = new Json_MasterAbility { iid = own.UniqueID, iname = own.Param!.iname, exp = own.Exp };
        if (unit.TobiraMasterAbilitys is { Count: > 0 } doors) record.door_abils = [.. doors.Select(Written)];
        if (unit.Jobs is { } jobs) record.jobs = [.. jobs.Select(Written)];
        return record;
    }

    private static Json_Ability Written(AbilityData ability) => new() { iid = ability.UniqueID, iname = ability.Param!.iname, exp = ability.Exp };

    private static Json_Job Written(JobData job)
    {
        var record = new Json_Job
        {
            iid = job.UniqueID,
            iname = job.JobID ?? "",
            rank = job.Rank,
            equips = [.. job.Equips.Select(static equip => new Json_Equip { iid = equip.UniqueID, iname = equip.ItemID ?? "", exp = equip.Exp })],
            artis = [.. job.ArtifactDatas.Select(static artifact => artifact is null ? null! : Written(artifact))],
            select = new Json_JobSelectable { abils = [.. job.AbilitySlots] },
        };
        if (job.LearnAbilitys is { Count: > 0 } learned) record.abils = [.. learned.Select(Written)];
        if (!string.IsNullOrEmpty(job.SelectedSkin)) record.cur_skin = job.SelectedSkin;
        return record;
    }

    private static Json_Artifact Written(ArtifactData artifact) => new()
    {
        iid = artifact.UniqueID,
        iname = artifact.ArtifactParam!.iname,
        rare = artifact.Rarity,
        exp = artifact.Exp,
        fav = artifact.IsFavorite ? 1 : 0,
    };
}
