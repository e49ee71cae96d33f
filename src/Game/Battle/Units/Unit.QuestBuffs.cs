namespace VIDA;

/// <summary>What a quest's kind adds to the units of the map: bosses grow with every round.</summary>
public partial class Unit
{
    /// <summary>Applies a buff to a block of numbers: amounts first, then percents.</summary>
    private void ApplyBuff(BaseStatus status, BuffEffect effect)
    {
        var scale = new BaseStatus();
        foreach (var type in new[] { BuffTypes.Buff, BuffTypes.Debuff })
        {
            var add = new BaseStatus();
            effect.CalcBuffStatus(add, Element, type, false, false, SkillParamCalcTypes.Add);
            status.Add(add);
            effect.CalcBuffStatus(scale, Element, type, false, false, SkillParamCalcTypes.Scale);
        }
        status.AddRate(scale);
        status.param.ApplyMinVal();
    }

    private void ApplyRecordBuff(string? buffId, int rank, int rankcap)
    {
        if (string.IsNullOrEmpty(buffId)) return;
        var param = GameManager.Instance.MasterParam.GetBuffEffectParam(buffId);
        if (BuffEffect.CreateBuffEffect(param, rank, rankcap) is { } effect) ApplyBuff(mUnitData.Status, effect);
    }

    /// <summary>A party that has fought several battles in a row grows tired.</summary>
    private void SetupGvGBuffStatus(int round)
    {
        if (round >= 1) throw new NotImplementedException();
    }

    private void SetupRaidBuffStatus(NPCSetting npc)
    {
        int round = GlobalVars.CurrentRaidRound.Get(), id = GlobalVars.CurrentRaidBossId.Get();
        if (CurrentQuest is { type: QuestTypes.GuildRaid })
        {
            throw new NotImplementedException();
        }
        else
        {
            if (GameManager.Instance.MasterParam.GetRaidBoss(id) is not { } boss) return;
            mIsRaidBoss |= npc.is_raid_boss;
            if (GameManager.Instance.MasterParam.GetRaidPeriod(boss.PeriodId) is not { } period) return;
            if (round > 1) ApplyRecordBuff(npc.is_raid_boss ? boss.BuffId : boss.MobBuffId, round, period.RoundBuffMax);
            if (npc.is_raid_boss) mUnitData.Status.param.hp = boss.HP;
        }
    }

    private void SetupGenAdvLapBossBuff(QuestParam quest, NPCSetting npc) => throw new NotImplementedException();

    private void SetupWorldRaidBossBuff(QuestParam quest, NPCSetting npc) => throw new NotImplementedException();
}
