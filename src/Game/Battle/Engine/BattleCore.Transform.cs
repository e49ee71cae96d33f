/*
 * Swaps a unit on the map for another form and back, linking each form to its predecessor through
 * DtuFromUnit. DtuCreateUnit first finds a spent form or builds a new one, then DtuActivateUnit
 * moves effects, position, charge, health and gems across and kills off the old unit. The way back
 * uses DtuActivateUnit too, one link at a time, and DtuUpdateTurn starts it when a form's turns
 * run out. Creation must precede activation: it clears the form's buffs before attaching those of
 * the leaders, and would wipe the ones that activation brings.
 */
namespace VIDA;

/// <summary>Units that become others for a time. The forms hang together in a chain, down to the unit that the player owns.</summary>
public sealed partial class BattleCore
{
    /// <summary>
    /// Null means that there is no form to take or that its setup failed, and then nothing has been
    /// handed over. DtuCancelTransform takes back the UnitTransformed flag raised here.
    /// </summary>
    public Unit? DtuTransformForSkill(Unit? from_unit, SkillData? skill)
    {
        if (from_unit is null || skill?.SkillParam is null || string.IsNullOrEmpty(skill.SkillParam.DynamicTransformUnitId)) return null;
        if (DtuCreateUnit(from_unit, skill.SkillParam.DynamicTransformUnitId) is not { } form) return null;
        DtuActivateUnit(from_unit, form, false);
        from_unit.SetUnitFlag(EUnitFlag.UnitTransformed, true);
        form.UpdateAllSkillUseCount(0);
        return form;
    }

    public Unit? DtuCreateUnit(Unit? unit, string dtu_iname)
    {
        if (unit is null || GameManager.Instance.MasterParam.GetDynamicTransformUnitParam(dtu_iname) is not { } param) return null;
        var form = DtuFindCreatedUnit(unit, param);
        if (form is null)
        {
            form = BuildForm(unit, param);
            if (form is null) return null;
        }
        else
        {
            // DtuActivateUnit left this form dead when it was last given up. One point of health
            // is enough for now, as activation works out the real amount.
            form.SetUnitFlag(EUnitFlag.EntryDead, false);
            form.CurrentStatus.param.hp = 1;
        }
        form.DtuRemainTurn = param.Turn;
        // BuildForm raises IsDtuExec and the next line drops it, so a new form gets its leader and
        // friend buffs here and a reused one keeps those it has.
        if (form.IsUnitFlag(EUnitFlag.IsDtuExec)) DtuAttachLeaderFriendSkill(form);
        form.SetUnitFlag(EUnitFlag.IsDtuExec, false);
        return form;
    }

    /// <summary>
    /// A form is reused only if it is dead and came from this same unit by the same parameters, so
    /// two units that take the same form have separate objects.
    /// </summary>
    private Unit? DtuFindCreatedUnit(Unit unit, DynamicTransformUnitParam param) => mUnits.Find(form => form.IsUnitFlag(EUnitFlag.IsDynamicTransform) &&
        form.IsDead && form.DtuParam?.Iname == param.Iname && form.DtuFromUnit == unit && form.UnitParam.iname == param.TrUnitId);

    private Unit? BuildForm(Unit unit, DynamicTransformUnitParam param)
    {
        // Setup reads the first unit of the chain, while DtuFromUnit below keeps the direct
        // predecessor. If A became B and B now becomes C, C is set up from A but returns to B.
        var origin = unit;
        while (origin.DtuFromUnit is { } former) origin = former;
        var form = new Unit();
        if (!form.SetupDynamicTransform(origin, param))
        {
            DebugErr("BattleCore/DynamicTransformUnit failed unit Setup!");
            return null;
        }
        (form.DtuParam, form.DtuFromUnit, form.IsSub) = (param, unit, false);
        form.SetUnitFlag(EUnitFlag.Searched | EUnitFlag.Entried | EUnitFlag.IsDynamicTransform | EUnitFlag.IsDtuExec, true);
        form.SetUnitFlag(EUnitFlag.ForceAuto, unit.IsUnitFlag(EUnitFlag.ForceAuto));
        form.SetUnitFlag(EUnitFlag.DisableUnitChange, unit.IsUnitFlag(EUnitFlag.DisableUnitChange));
        (form.IsPartyMember, form.OwnerPlayerIndex, form.TeamId) = (unit.IsPartyMember, unit.OwnerPlayerIndex, unit.TeamId);
        (form.Side == EUnitSide.Player ? mPlayer : Enemys!).Add(form);
        mAllUnits.Add(form);
        mUnits.Add(form);
        form.NotifyMapStart();
        return form;
    }

    /// <summary>Gives a new form the gifts of its leaders, which it cannot inherit.</summary>
    public void DtuAttachLeaderFriendSkill(Unit form)
    {
        form.BuffAttachments.Clear();
        var leaders = IsMultiTower
            ? [.. mMtLeaderIndexList.Select(index => mPlayer.ElementAtOrDefault(index)).OfType<Unit>()]
            : form.Side switch
            {
                EUnitSide.Player => Leader is { } leader ? [leader] : [],
                EUnitSide.Enemy => EnemyLeader is { } enemy ? [enemy] : [],
                _ => Array.Empty<Unit>(),
            };
        // A player's form without a leader goes on, as the friend's skill may still apply.
        if (leaders.Length == 0 && (IsMultiTower || form.Side == EUnitSide.Enemy)) return;
        foreach (var leader in leaders)
        {
            InternalBattlePassiveSkill(leader, form, leader.LeaderSkill, true, null);
            ApplyConceptCardLS(leader, leader.LeaderSkill);
        }
        if (!IsMultiTower && form.Side == EUnitSide.Player && IsFriendStatus && !IsConceptCardLsSkill(Leader))
            InternalBattlePassiveSkill(Friend, form, Friend!.LeaderSkill, true, null);
        // ApplyConceptCardLS is not told of the form, so with such a leader skill everybody is
        // recalculated, otherwise the form alone.
        foreach (var unit in Array.Exists(leaders, IsConceptCardLsSkill) ? Everybody : [form]) unit.CalcCurrentStatus(false, false);
    }

    public bool IsDtuCheckLeaderFriendSkill(SkillData? skill)
    {
        // Without this check a null skill would equal the null LeaderSkill of an absent leader,
        // and MoveEffects would leave buffs that have no skill behind.
        if (skill is null) return false;
        return IsMultiTower
            ? mMtLeaderIndexList.Exists(index => mPlayer.ElementAtOrDefault(index)?.LeaderSkill == skill)
            : skill == Leader?.LeaderSkill || skill == Friend?.LeaderSkill || skill == EnemyLeader?.LeaderSkill;
    }

    /// <summary>Hands the battle over from one form of a unit to another.</summary>
    /// <param name="is_cancel">Whether the unit goes back to what it was.</param>
    public void DtuActivateUnit(Unit? from_unit, Unit? to_unit, bool is_cancel)
    {
        if (from_unit is null || to_unit is null) return;
        to_unit.SetUnitFlag(EUnitFlag.EntryDead, false);
        to_unit.CurrentStatus.param.hp = 1;
        MoveEffects(from_unit, to_unit);
        (to_unit.x, to_unit.y, to_unit.initX, to_unit.initY, to_unit.Direction) =
            (from_unit.x, from_unit.y, from_unit.initX, from_unit.initY, from_unit.Direction);
        to_unit.DtuCopyTo(from_unit, is_cancel);
        foreach (var unit in mUnits)
            if (unit.UnitTarget == from_unit) unit.UnitTarget = to_unit;
        // The gauge must be carried over before SpendTurn, whose ChargeTimeDec works on the new
        // value.
        to_unit.ChargeTime = TakeOverCharge(from_unit.ChargeTime, from_unit, to_unit);
        if (!is_cancel && to_unit.DtuParam is { } param) SpendTurn(from_unit, to_unit, param);

        var (hp, gems) = (from_unit.CurrentStatus.param.hp, from_unit.Gems);
        var full = from_unit.MaximumStatus.param;
        to_unit.ProtectDtuCopyTo(mUnits, from_unit);
        from_unit.ForceDead();
        // A larger form may not fit where the smaller one stood, so it is placed anew near the
        // same cell.
        if (to_unit.SizeX > from_unit.SizeX || to_unit.SizeY > from_unit.SizeY) PutNear(to_unit, to_unit.x, to_unit.y);
        to_unit.UpdateBuffEffects();
        to_unit.UpdateCondEffects();
        to_unit.CalcCurrentStatus(false, false);
        var own = to_unit.MaximumStatus.param;
        // The new maximum is read after the effects are recalculated, so moved buffs count in it.
        // 40 of 80 health becomes 60 of 120, and the lower bound of 1 keeps a tiny share from
        // rounding down to death.
        to_unit.CurrentStatus.param.hp = Math.Max(Share(hp, full.hp, own.hp), 1);
        to_unit.Gems = Share(gems, full.mp, own.mp);
        if (is_cancel)
        {
            if (from_unit.DtuParam is { IsCancelHpFull: true }) to_unit.CurrentStatus.param.hp = own.hp;
        }
        else
        {
            // Skill uses are set up at the first activation only, so giving up a form and taking
            // it again does not refill them here.
            if (!to_unit.IsUnitFlag(EUnitFlag.IsDtuUscInitialized))
            {
                to_unit.InitializeSkillUseCount();
                to_unit.SetUnitFlag(EUnitFlag.IsDtuUscInitialized, true);
            }
            if (to_unit.DtuParam is { IsTransHpFull: true }) to_unit.CurrentStatus.param.hp = own.hp;
        }
        to_unit.SetUnitFlag(EUnitFlag.TriggeredAutoSkills, true);
        to_unit.DtuSkillUseCountCopyTo(from_unit);
        if (IsMultiPlay) Audience.TookForm?.Invoke(from_unit, to_unit);
    }

    /// <summary>Counts down a form's time. True when it ended, and another unit stands there now.</summary>
    public bool DtuUpdateTurn(Unit unit)
    {
        // A form made with zero turns is not counted down. With 2 turns the first call leaves 1
        // and returns false, and the second reaches 0 and ends the form.
        if (!unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) || unit.DtuFromUnit is null || unit.DtuRemainTurn <= 0) return false;
        if (--unit.DtuRemainTurn > 0) return false;
        var next = unit.DtuParam is { IsCancelUnitBase: true } ? DtuCancelTransformReset(unit) : DtuCancelTransform(unit);
        if (next is null) return false;
        var log = Log<LogCancelTransform>();
        (log.self, log.next_unit, log.dtu) = (unit, next, unit.DtuParam!);
        Audience.FormEnded?.Invoke(unit);
        return true;
    }

    public Unit? DtuCancelTransform(Unit? unit)
    {
        if (unit is null || !unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) || unit.DtuFromUnit is not { } former) return null;
        DtuActivateUnit(unit, former, true);
        former.SetUnitFlag(EUnitFlag.UnitTransformed, false);
        former.UpdateAllSkillUseCount(0);
        return former;
    }

    public Unit? DtuCancelTransformReset(Unit? unit)
    {
        // Each pass is a full activation, so effects, charge and health travel through the forms
        // in between. From C by way of B it reaches A and returns A; a unit that is no form gives
        // null.
        Unit? reached = null;
        while (DtuCancelTransform(unit) is { } former) reached = unit = former;
        return reached;
    }

    /// <summary>The health and gems of a unit as its present form has them.</summary>
    public bool DtuGetHpMpRate(Unit unit, out int hp, out int gems)
    {
        (hp, gems) = (0, 0);
        var acting = DtuFindActUnit(unit);
        if (acting is null || acting == unit) return false;
        var (full, own) = (acting.MaximumStatus.param, unit.MaximumStatus.param);
        hp = Math.Max(Share(acting.CurrentStatus.param.hp, full.hp, own.hp), 1);
        gems = Share(acting.Gems, full.mp, own.mp);
        return true;
    }

    /// <summary>The same part of another unit's gauge, and a little more, so that it comes first.</summary>
    [Fractions]
    private static int TakeOverCharge(int charge, Unit from, Unit to)
    {
        // A gauge without a maximum counts as full. 50 of 100 becomes 101 where the other maximum
        // is 200: half of it, rounded up, plus 1.
        float charged = from.ChargeTimeMax == 0 ? 100 : (float)charge * 100 / from.ChargeTimeMax;
        return (int)MathF.Ceiling(charged * to.ChargeTimeMax / 100) + 1;
    }

    /// <summary>
    /// Rounds down, and gives 0 when the old maximum is 0; 1 of 3 becomes 33 of 100.
    /// </summary>
    [Fractions]
    private static int Share(int value, int full, int other) => full == 0 ? 0 : (int)MathF.Floor((float)value * 100 / full * other / 100);

    private void MoveEffects(Unit from, Unit to)
    {
        // Leader and friend buffs stay with the old unit, ready for its return. The form has its
        // own from DtuAttachLeaderFriendSkill, and moving these as well would double them.
        var buffs = from.BuffAttachments.FindAll(buff => !IsDtuCheckLeaderFriendSkill(buff.skill));
        // Effects that the old unit laid on others must name the new one as well, so the search
        // goes through the whole list and not just the two units.
        foreach (var buff in mUnits.Append(from).SelectMany(static unit => unit.BuffAttachments))
        {
            if (IsDtuCheckLeaderFriendSkill(buff.skill)) continue;
            if (buff.user == from) buff.user = to;
            if (buff.CheckTarget == from) buff.CheckTarget = to;
        }
        foreach (var cond in mUnits.Append(from).SelectMany(static unit => unit.CondAttachments))
        {
            if (cond.user == from) cond.user = to;
            if (cond.CheckTarget == from) cond.CheckTarget = to;
        }
        to.BuffAttachments.AddRange(buffs);
        from.BuffAttachments.RemoveAll(buffs.Contains);
        to.CondAttachments.AddRange(from.CondAttachments);
        from.CondAttachments.Clear();
    }

    private void SpendTurn(Unit from, Unit to, DynamicTransformUnitParam param)
    {
        if (!param.IsCtNoChange)
        {
            // Out of its turn it has already paid for its last walk.
            to.SetCommandFlag(EUnitCommandFlag.Move, IsBattleFlag(EBattleFlag.UnitStart) && from == CurrentUnit && from.IsCommandFlag(EUnitCommandFlag.Move));
            to.SetCommandFlag(EUnitCommandFlag.Action, true);
            to.ChargeTimeDec();
        }
        else if (param.IsMaintainMoved && !IsBattleFlag(EBattleFlag.IsAutoHpJudge))
        {
            // BeginTurn turns this flag into a repeat turn for the form, and OpenCommand reads the
            // next one to count a walk already made as used.
            to.SetUnitFlag(EUnitFlag.IsTurnNoChange, true);
            to.SetUnitFlag(EUnitFlag.IsSaveCommandMove, from.IsCommandFlag(EUnitCommandFlag.Move));
            VersusOnceAgainTurnCount++;
        }
    }
}
