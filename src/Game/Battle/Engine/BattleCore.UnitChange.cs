/*
 * Brings fresh units into a running battle: one reserve for one fighter, or a whole ordeal team
 * for the one before it. Both ways make the old units fall through ForceDead, place the new ones,
 * begin their passive skills, and only then fill HP and gems and fire automatic skills. ChooseTeam
 * has to run before ApplyTeamLeaders, because it picks the leader and the friend. A resumed ordeal
 * repeats only that choice, the leaders and the passive skills.
 */
namespace VIDA;

/// <summary>Reserves that take a fighting unit's place, and the other teams of an ordeal.</summary>
public sealed partial class BattleCore
{
    public void UnitChange(Unit? unit, int gx, int gy, EUnitDirection dir, Unit? sub_unit)
    {
        using var call = Enter(new(BattleStep.Swap, gx, gy, dir, OtherX: mAllUnits.IndexOf(sub_unit!)));
        DebugAssert(IsMapCommand, "マップコマンド中のみコール可");
        if (unit is null || sub_unit is null || unit.IsDead || !sub_unit.IsSub) return;
        unit.Direction = dir;
        // Charge, HP and maximum are read before ForceDead, while they still describe a living
        // fighter; the newcomer's charge and the remembered HP are worked out from them.
        int charge = unit.ChargeTime;
        unit.SetUnitFlag(EUnitFlag.EntryDead | EUnitFlag.UnitChanged, true);
        unit.UnitChangedHp = unit.CurrentStatus.param.hp;
        int full = unit.MaximumStatus.param.hp;
        unit.ForceDead();
        if (unit.IsUnitFlag(EUnitFlag.IsDynamicTransform) && DtuDead(unit) is { } origin)
        {
            // A transformed unit passes the swap mark to the unit it came from, with its HP
            // converted from the form's maximum to the origin's. The floor of 1 keeps a small
            // remainder from ending as 0.
            origin.SetUnitFlag(EUnitFlag.UnitChanged, true);
            origin.UnitChangedHp = Math.Max(Share(unit.UnitChangedHp, full, origin.MaximumStatus.param.hp), 1);
            unit.SetUnitFlag(EUnitFlag.UnitChanged, false);
            unit.UnitChangedHp = 0;
        }

        sub_unit.x = unit.x;
        sub_unit.y = unit.y;
        sub_unit.initX = unit.initX;
        sub_unit.initY = unit.initY;
        (sub_unit.IsSub, sub_unit.Direction) = (false, unit.Direction);
        sub_unit.ChargeTime = TakeOverCharge(charge, unit, sub_unit);
        var log = Log<LogUnitEntry>();
        (log.self, log.kill_unit) = (sub_unit, unit);
        BeginBattlePassiveSkill(sub_unit);
        Refill(sub_unit);
        sub_unit.InitializeSkillUseCount();
        // The newcomer's IsSub was cleared above, so this loop does not fill it a second time.
        foreach (var other in mPlayer)
            if (other.IsSub && !other.IsDead && other != Friend) Refill(other);
        UseAutoSkills(sub_unit);
    }

    /// <summary>
    /// With a maximum of 3 the ids run from 0 to 2: at 1 this looks for a living member of team 2,
    /// at 2 it is false.
    /// </summary>
    public bool IsOrdealValidNext() =>
        mCurrentTeamId + 1 < mMaxTeamId && mPlayer.Exists(unit => unit.TeamId == mCurrentTeamId + 1 && !unit.IsDead);

    /// <summary>Takes the fallen team of an ordeal off the map and sends in the next one.</summary>
    public void OrdealChangeNext()
    {
        using var call = Enter(new(BattleStep.NextTeam));
        if (!IsOrdealValidNext() || CurrentMap is null) return;
        foreach (var unit in mUnits) unit.ChargeTime = 0;
        foreach (var unit in mPlayer.ToArray())
        {
            if (unit.IsUnitFlag(EUnitFlag.OtherTeam) || unit.IsDead) continue;
            unit.SetUnitFlag(EUnitFlag.EntryDead, true);
            unit.ForceDead();
            if (unit.IsUnitFlag(EUnitFlag.IsDynamicTransform)) DtuDead(unit);
        }
        var team = ChooseTeam(++mCurrentTeamId);
        foreach (var unit in team)
        {
            if (GetCorrectDuplicatePosition(unit) is { } cell) (unit.x, unit.y) = (cell.x, cell.y);
            unit.SetUnitFlag(EUnitFlag.Entried, true);
            unit.ChargeTime = GameManager.Instance.MasterParam.FixParam.OrdealCT;
            Log<LogUnitEntry>().self = unit;
        }
        ApplyTeamLeaders();
        foreach (var unit in team)
        {
            unit.CalcCurrentStatus(true, false);
            BeginBattlePassiveSkill(unit);
        }
        // A loop of its own, so that the passive skills of the whole team have begun before
        // anyone's maximum is read and filled up.
        foreach (var unit in team)
        {
            unit.UpdateBuffEffects();
            unit.CalcCurrentStatus(false, false);
            unit.CurrentStatus.param.hp = unit.MaximumStatus.param.hp;
            unit.Gems = unit.GetStartGems();
        }
        foreach (var unit in team) UseAutoSkills(unit);
        mRecord!.result = QuestResult.Pending;
        NextOrder(true);
    }

    /// <summary>Gives a resumed ordeal the leaders and gifts of the team that was fighting.</summary>
    public void OrdealRestore(int team_id)
    {
        using var call = Change();
        // HP and gems are not refilled here, unlike on a regular change of team.
        if (team_id == 0 || !IsOrdeal) return;
        var team = ChooseTeam(team_id);
        ApplyTeamLeaders();
        foreach (var unit in team) BeginBattlePassiveSkill(unit);
    }

    /// <summary>
    /// Marks everyone outside the team as OtherTeam and returns its members in party order. The
    /// first becomes leader; without a helper the friend index stays -1.
    /// </summary>
    private List<Unit> ChooseTeam(int id)
    {
        List<Unit> team = [];
        mFriendIndex = -1;
        for (int i = 0; i < mPlayer.Count; i++)
        {
            var unit = mPlayer[i];
            unit.SetUnitFlag(EUnitFlag.OtherTeam, unit.TeamId != id);
            if (unit.TeamId != id) continue;
            if (team.Count == 0) mLeaderIndex = i;
            if (unit.IsUnitFlag(EUnitFlag.IsHelp)) (mFriendIndex, mFriendStates) = (i, unit.FriendStates);
            team.Add(unit);
        }
        return team;
    }

    private void ApplyTeamLeaders()
    {
        if (Leader is { } leader) Lead(leader);
        // The friend's leader skill is added only while IsConceptCardLsSkill is false for the
        // leader.
        if (IsFriendStatus && !IsConceptCardLsSkill(Leader)) InternalBattlePassiveSkill(Friend!, Friend!.LeaderSkill, true, null);
    }

    /// <summary>
    /// Buffs and status come first, since they settle the maximum that HP is set to. Tower damage
    /// follows the filling, which would otherwise wipe it out.
    /// </summary>
    private void Refill(Unit unit)
    {
        unit.UpdateBuffEffects();
        unit.CalcCurrentStatus(false, false);
        unit.CurrentStatus.param.hp = unit.MaximumStatus.param.hp;
        TakeTowerDamage(unit);
        unit.Gems = unit.GetStartGems();
    }
}
