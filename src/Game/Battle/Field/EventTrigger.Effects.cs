namespace VIDA;

public partial class EventTrigger
{
    private const int StepsGained = 2;

    /// <summary>Makes what a thing on the map gives to the one who takes it.</summary>
    public BuffAttachment MakeBuff(Unit gimmick, Unit target)
    {
        var fix = GameManager.Instance.MasterParam.FixParam;
        var buff = new BuffAttachment();
        StatusTypes? raised = GimmickType switch
        {
            EEventGimmick.AtkUp => StatusTypes.Atk,
            EEventGimmick.DefUp => StatusTypes.Def,
            EEventGimmick.MagUp => StatusTypes.Mag,
            EEventGimmick.MndUp => StatusTypes.Mnd,
            EEventGimmick.RecUp => StatusTypes.Rec,
            EEventGimmick.SpdUp => StatusTypes.Spd,
            EEventGimmick.CriUp => StatusTypes.Cri,
            EEventGimmick.LukUp => StatusTypes.Luk,
            EEventGimmick.MovUp => StatusTypes.Mov,
            _ => null,
        };
        if (raised is not { } status) return buff;
        bool steps = status == StatusTypes.Mov;
        buff.status.param[status] = (short)(steps ? StepsGained : fix.GemsBuffValue);
        buff.CalcType = steps ? SkillParamCalcTypes.Add : SkillParamCalcTypes.Scale;
        buff.user = gimmick;
        buff.CheckTarget = target;
        buff.BuffType = BuffTypes.Buff;
        buff.turn = fix.GemsBuffTurn;
        (buff.CheckTiming, buff.UseCondition) = (EffectCheckTimings.ActionStart, ESkillCondition.None);
        return buff;
    }

    public void ExecuteGimmickEffect(Unit gimmick, Unit target, LogMapEvent? log = null)
    {
        if (GimmickType == EEventGimmick.Heal)
        {
            var (now, full) = (target.CurrentStatus.param.hp, target.MaximumStatus.param.hp);
            bool closed = target.IsBeyondHealing;
            int heal = closed ? 0 : Math.Min(target.CalcParamRecover((int)((long)full * IntValue / 100)), full - now);
            target.Heal(heal);
            target.CheckReleaseCondSlip(heal);
            if (log is not null) log.heal = heal;
        }
        else if (GimmickType != EEventGimmick.None)
        {
            var buff = MakeBuff(gimmick, target);
            if (buff.user is null) return;
            target.SetBuffAttachment(buff);
            if (log is not null) BattleCore.SetBuffBits(buff.status, log.buff, log.debuff);
        }
    }
}
