namespace VIDA;

/// <summary>Units that are pushed over the map.</summary>
public sealed partial class BattleCore
{
    /// <summary>A unit on its way while a skill pushes it.</summary>
    private sealed class KnockBackTarget(LogSkill.Target entry)
    {
        public readonly LogSkill.Target mLsTarget = entry;
        public readonly int mUnitGx = entry.target.x;
        public readonly int mUnitGy = entry.target.y;
        public int mMoveLen;
        public int mMoveDir = -1;
    }

    public static bool isKnockBack(SkillData? skill) => skill is not null && skill.KnockBackVal != 0 && skill.KnockBackRate != 0;

    public bool checkKnockBack(Unit? self, Unit? target, SkillData? skill)
    {
        if (self is null || target is null || !isKnockBack(skill) || !target.IsKnockBack) return false;
        if (target.IsDisableUnitCondition(EUnitCondition.DisableKnockback)) return false;
        int rate = skill!.KnockBackRate + self.CurrentStatus.enchant_assist[EnchantTypes.Knockback] - target.CurrentStatus.enchant_resist[EnchantTypes.Knockback];
        return rate > 0 && (rate > 99 || DrawPercent() < rate);
    }

    public void procKnockBack(Unit? self, SkillData? skill, int gx, int gy, List<LogSkill.Target>? ls_target_lists, List<LogSkill.Target> sk_target_lists)
    {
        if (self is null || skill is null || ls_target_lists is not { Count: > 0 }) return;
        KbDeadUnitLists.Clear();
        KbDeadUnitLists.AddRange(sk_target_lists.Select(static entry => entry.target).Where(static unit => unit.IsDead));
        var pushed = ls_target_lists.FindAll(static entry => entry.target.IsKnockBack).ConvertAll(static entry => new KnockBackTarget(entry));
        foreach (var push in pushed) push.mLsTarget.KnockBackGrid = null;

        // One may stand in another's way at first and move on once the way is free.
        bool moved = true;
        for (int round = 0; round < pushed.Count && moved; round++)
        {
            moved = false;
            foreach (var push in pushed)
            {
                var unit = push.mLsTarget.target;
                if (push.mMoveLen >= skill.KnockBackVal) continue;
                if (getGridKnockBack(self, unit, skill, gx, gy, skill.KnockBackVal - push.mMoveLen, push.mMoveDir) is not { } cell) continue;
                push.mLsTarget.KnockBackGrid = cell;
                (unit.x, unit.y) = (cell.x, cell.y);
                push.mMoveLen = Math.Abs(cell.x - push.mUnitGx) + Math.Abs(cell.y - push.mUnitGy);
                push.mMoveDir = (int)unitDirectionFromPos(push.mUnitGx, push.mUnitGy, cell.x, cell.y);
                moved = true;
            }
        }
        if (IsBattleFlag(EBattleFlag.PredictResult))
            foreach (var push in pushed) (push.mLsTarget.target.x, push.mLsTarget.target.y) = (push.mUnitGx, push.mUnitGy);
        KbDeadUnitLists.Clear();
    }

    public Grid? getGridKnockBack(Unit attacker, Unit defender, SkillData skill, int gx, int gy, int cells = -1, int dir = -1)
    {
        if (!isKnockBack(skill) || !defender.IsKnockBack) return null;
        var pushed = skill.KnockBackDs switch
        {
            eKnockBackDs.Grid => unitDirectionFromPos(gx, gy, defender.x, defender.y),
            eKnockBackDs.Self => attacker.SkillStartDirection,
            _ => unitDirectionFromPos(attacker.x, attacker.y, defender.x, defender.y),
        };
        pushed = skill.KnockBackDir switch
        {
            eKnockBackDir.Right => Unit.RightDirection[(int)pushed],
            eKnockBackDir.Left => Unit.LeftDirection[(int)pushed],
            eKnockBackDir.Forward => Unit.ReverseDirection[(int)pushed],
            _ => pushed,
        };
        if (cells < 1) cells = skill.KnockBackVal;
        if (skill.KnockBackDs == eKnockBackDs.Target) (gx, gy) = (attacker.x, attacker.y);
        return GetGridKnockBack(defender, dir >= 0 ? (EUnitDirection)dir : pushed, cells, skill, gx, gy);
    }

    /// <summary>The furthest cell the unit can be pushed to, over small steps only.</summary>
    public Grid? GetGridKnockBack(Unit unit, EUnitDirection dir, int cells, SkillData? skill, int sx, int sy)
    {
        if (!unit.IsKnockBack || GetUnitGridPosition(unit) is not { } at) return null;
        int step = GameManager.Instance.MasterParam.FixParam.KnockBackHeight;
        bool bends = skill is { KnockBackDir: eKnockBackDir.Forward, KnockBackDs: eKnockBackDs.Target or eKnockBackDs.Grid };
        Grid? reached = null;
        for (int i = 0; i < cells; i++)
        {
            int dx = Unit.DIRECTION_OFFSETS[(int)dir, 0], dy = Unit.DIRECTION_OFFSETS[(int)dir, 1];
            if (CurrentMap![at.x + dx, at.y + dy] is not { } next || Math.Abs(at.height - next.height) > step) break;
            if (!CurrentMap.CheckEnableMove(unit, next, false, false) || KbDeadUnitLists.Exists(dead => dead.CheckCollision(next, false))) break;
            if (bends) dir = Unit.ReverseDirection[(int)unitDirectionFromPos(sx, sy, next.x, next.y)];
            reached = at = next;
        }
        return reached;
    }
}
