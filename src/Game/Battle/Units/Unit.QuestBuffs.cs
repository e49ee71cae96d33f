/*
 * Raises or lowers a unit's base numbers to suit the quest: tired parties, raid bosses, lap bosses
 * and the world raid boss. Each Setup method picks a buff and a rank, mostly from the round;
 * ApplyRecordBuff builds the effect and ApplyBuff works it into mUnitData.Status. That block is
 * changed in place, so running a setup twice on the same status would apply its buff twice.
 */
namespace VIDA;

/// <summary>What a quest's kind adds to the units of the map: bosses grow with every round.</summary>
public partial class Unit
{
    private const int MostStatusHp = 1_000_000_000;

    /// <summary>Applies a buff to a block of numbers: amounts first, then percents.</summary>
    private void ApplyBuff(BaseStatus status, BuffEffect effect)
    {
        // Collects the percents of both passes, so that they are applied once, after all amounts.
        var scale = new BaseStatus();
        foreach (var type in new[] { BuffTypes.Buff, BuffTypes.Debuff })
        {
            var (add, rate) = (new BaseStatus(), new BaseStatus()); // of each kind the strongest counts, so gains and losses are kept apart
            effect.CalcBuffStatus(add, Element, type, false, false, SkillParamCalcTypes.Add);
            status.Add(add);
            effect.CalcBuffStatus(rate, Element, type, false, false, SkillParamCalcTypes.Scale);
            scale.Add(rate);
        }
        // Must follow the amounts: 100 with +20 and +10 percent becomes 132, where the reverse
        // order would give 130.
        status.AddRate(scale);
        status.param.ApplyMinVal();
    }

    private void ApplyRecordBuff(string? buffId, int rank, int rankcap)
    {
        if (!string.IsNullOrEmpty(buffId)) ApplyRecordBuff(GameManager.Instance.MasterParam.GetBuffEffectParam(buffId), rank, rankcap);
    }

    private void ApplyRecordBuff(BuffEffectParam? param, int rank, int rankcap)
    {
        if (BuffEffect.CreateBuffEffect(param, rank, rankcap) is { } effect) ApplyBuff(mUnitData.Status, effect);
    }

    /// <summary>A party that has fought several battles in a row grows tired.</summary>
    private void SetupGvGBuffStatus(int round)
    {
        // Rank and cap both move up by one, so the first round that counts already has rank 2;
        // with a maximum of 5, round 1 gives rank 2 of 6.
        if (round >= 1 && GvGNodeParam.GetNode(GlobalVars.GvGNodeId.Get()) is { } node)
            ApplyRecordBuff(node.ConsecutiveDebuffId, round + 1, node.ConsecutiveDebuffMax + 1);
    }

    private void SetupRaidBuffStatus(NPCSetting npc)
    {
        var hub = GameManager.Instance;
        int id = GlobalVars.CurrentRaidBossId.Get();
        if (CurrentQuest is { type: QuestTypes.GuildRaid })
        {
            if (hub.GetGuildRaidBossParam(id) is { } boss)
                SetupRound(npc, boss.HP, boss.BuffId, boss.MobBuffId, hub.GetGuildRaidPeriodParam(boss.PeriodId)?.RoundBuffMax);
        }
        else if (hub.MasterParam.GetRaidBoss(id) is { } boss)
            SetupRound(npc, boss.HP, boss.BuffId, boss.MobBuffId, hub.MasterParam.GetRaidPeriod(boss.PeriodId)?.RoundBuffMax);
    }

    private void SetupRound(NPCSetting npc, int bossHp, string bossBuff, string mobBuff, int? lastRound)
    {
        // Set before the return below, so a boss is marked even when its period has no record; |=
        // keeps a mark set earlier.
        mIsRaidBoss |= npc.is_raid_boss;
        if (lastRound is not { } cap) return;
        int round = GlobalVars.CurrentRaidRound.Get();
        // Comes before the buff, so that percents on HP work on the boss's own amount.
        if (npc.is_raid_boss) mUnitData.Status.param.hp = bossHp;
        // Round 1 is fought without a buff; round 3 applies rank 3.
        if (round > 1) ApplyRecordBuff(npc.is_raid_boss ? bossBuff : mobBuff, round, cap);
    }

    private void SetupGenAdvLapBossBuff(QuestParam quest, NPCSetting npc)
    {
        if (quest.type == QuestTypes.GenesisBoss && GenesisBossInfo.LapBossBattleData is { } genesis) SetupLap(genesis.LapBossParam, genesis.Round);
        else if (quest.type == QuestTypes.AdvanceBoss && AdvanceBossInfo.LapBossBattleData is { } advance) SetupLap(advance.LapBossParam, advance.Round);

        void SetupLap<TReward>(MapEventLapBossParam<TReward>? boss, int round) where TReward : class
        {
            if (boss != null && round > 1) ApplyRecordBuff(npc.is_raid_boss ? boss.BossBuffParam : boss.OtherBuffParam, round, boss.RoundBuffMax);
        }
    }

    /// <summary>The world's boss has more health than a status can hold; the true amount is kept beside it.</summary>
    private void SetupWorldRaidBossBuff(QuestParam quest, NPCSetting npc)
    {
        string? raid = GlobalVars.CurrentWorldRaidIname.Get(), iname = GlobalVars.CurrentRaidBossIname.Get();
        if (!quest.IsWorldRaid || !npc.is_raid_boss || string.IsNullOrEmpty(raid) || string.IsNullOrEmpty(iname)) return;
        var boss = WorldRaidParam.GetParam(raid)?.GetBossInfo(iname);
        // Rank 1 of 1, so this buff does not grow with rounds. It is applied even if no HP is left
        // to set below.
        ApplyRecordBuff(boss?.BossBuffParam, 1, 1);
        long left = GlobalVars.CurrentWorldRaidBossHP.Get();
        if (left <= 0) return;
        // Falls back on the remaining HP when the record yields no positive maximum.
        SetBossMaxHP(boss?.CalcMaxHP() is > 0 and var full ? full : left);
        // Overwrites whatever the buff did to HP. The cap comes before the cast, since
        // 5,000,000,000 does not fit an int; the status then holds 1,000,000,000.
        mUnitData.Status.param.hp = (int)Math.Min(mBossLongMaxHP, MostStatusHp);
    }
}
