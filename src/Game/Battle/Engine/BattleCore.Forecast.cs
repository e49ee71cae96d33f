/*
 * Previews a skill by running the battle's own skill steps on the field and then putting the field
 * back. GetCommandResult lends out covers and shields, raises PredictResult, opens the damage
 * draws, places the unit on the cell to try and lets Foresee fill the result. Foresee gathers
 * targets, lets protectors step in and runs the skill with its reactions into logs, which
 * Summarize turns into figures. Whatever is lent or moved in GetCommandResult is given back in its
 * finally block, also when a step throws.
 */
namespace VIDA;

public sealed partial class BattleCore
{
    /// <summary>
    /// What a skill would do, used from one cell at another. The real rules work it out on the real field, with the draws that the
    /// real use will have; nothing changes by it.
    /// </summary>
    public CommandResult GetCommandResult(Unit self, int x, int y, int tx, int ty, SkillData skill, bool isProtect)
    {
        var result = new CommandResult { self = self, skill = skill };
        var stance = (self.x, self.y, self.Direction);
        // The spread does the lending at once, before the flag and the draws, and keeps the
        // actions that the finally block calls to undo it.
        Action[] lent = [.. mUnits.Select(static unit => unit.LendCover()), .. LendShields()];
        SetBattleFlag(EBattleFlag.PredictResult, true);
        BeginDamageRand();
        try
        {
            // Taken before the unit turns towards its target below, so it holds the facing from
            // before the aim.
            self.SkillStartDirection = self.Direction;
            (self.x, self.y) = (x, y);
            // At its own cell the unit keeps its facing. From (2, 3) at (5, 4) the vector is (3,
            // 1), which gives PositiveX.
            if (x != tx || y != ty) self.Direction = UnitDirectionFromVector(self, tx - x, ty - y);
            if (!self.CheckEnableUseSkill(skill, false) || !self.IsUseSkillCollabo(skill, false)) DebugErr("スキル使用条件を満たせなかった");
            else Foresee(result, tx, ty, isProtect);
        }
        finally
        {
            (self.x, self.y, self.Direction) = stance;
            foreach (var giveBack in lent) giveBack();
            EndDamageRand();
            // GetAvoidRate and CalcGainedGems read these flags, so leaving them set would tilt
            // later figures.
            self.SetUnitFlag(EUnitFlag.SideAttack | EUnitFlag.BackAttack, false);
            SetBattleFlag(EBattleFlag.PredictResult, false);
        }
        return result;
    }

    private Action[] LendShields() => [.. mUnits.Where(static unit => unit.Shields.Count > 0).Select(static unit => unit.LendShields())];

    public static bool IsUseSkillCollabo(Unit? unit, SkillData skill) => unit?.IsUseSkillCollabo(skill, false) == true;

    private void Foresee(CommandResult result, int tx, int ty, bool isProtect)
    {
        var (self, skill) = (result.self, result.skill);
        // With AfterSkill the range is taken at the unit's own cell instead of the chosen one.
        var (gx, gy) = skill.TeleportType == eTeleportType.AfterSkill ? (self.x, self.y) : (tx, ty);
        // Here the unit must already stand on the chosen cell when range and line are worked out.
        // GetCommandResult moves it back.
        if (skill.TeleportType == eTeleportType.BeforeSkill && skill.IsTargetGridNoUnit) (self.x, self.y) = (tx, ty);
        (gx, gy) = GetValidGridForSkillRange(self, self.x, self.y, skill, gx, gy);
        List<Unit>? targets = null;
        GetExecuteSkillLineTarget(self, gx, gy, skill, ref targets, out var shot);
        if (targets is not { Count: > 0 }) return;
        if (isProtect)
        {
            InitProtect();
            ChangeProtectTarget(ref targets, skill);
            result.covers = ProtectTargetList.ToDictionary(static covered => covered, covered => GetProtectTarget(covered, skill)!);
        }
        var log = new LogSkill { self = self, skill = skill, pos = new IntVector2(tx, ty), is_append = !skill.IsCutin() };
        foreach (var target in targets!) log.SetSkillTarget(self, target);
        log.SetShot(shot);

        List<LogSkill> reactions = [];
        // An early buff may lower a maximum for the moment, and what is cut off with it would not come back.
        var gauges = mUnits.ConvertAll(static unit => (unit, unit.CurrentStatus.param.hp, unit.CurrentStatus.param.mp));
        SetBattleFlag(EBattleFlag.IsNotClearPrevBuff, true);
        ExecuteFirstReactionSkill(self, targets, skill, tx, ty, reactions);
        log.CheckAliveTarget();
        ExecuteSkill(ESkillTiming.Used, log, skill);
        ExecuteAdditionalSkill(log, []);
        ExecuteReactionSkill(log, reactions);
        SetBattleFlag(EBattleFlag.IsNotClearPrevBuff, false);
        // The single | runs both removals, where || would skip the second after a success. The
        // gauges go back after this, once the maximums are worked out again.
        foreach (var unit in mAllUnits)
            if (unit.RemoveBuffPrevApply() | unit.InitPreemptBuffRemove()) unit.CalcCurrentStatus(false, false);
        foreach (var (unit, hp, mp) in gauges) (unit.CurrentStatus.param.hp, unit.CurrentStatus.param.mp) = (hp, mp);

        // Summarize multiplies this by the number of hits, so three hits carry it three times.
        int luck = skill.EffectType == SkillEffectTypes.Attack && !skill.IsFixedDamage() ? Fix.RandomEffectMax : 0;
        result.targets = log.targets.ConvertAll(entry => Summarize(entry, luck));
        if (log.self_effect.target is not null)
        {
            var own = Summarize(log.self_effect);
            result.self_effect = new UnitResult
            {
                unit = own.unit, hp_damage = own.hp_damage, hp_heal = own.hp_heal, mp_damage = own.mp_damage, mp_heal = own.mp_heal,
            };
        }
        // Each target of a reaction gets its own row. An EffectRate of 30 is passed on as 30,
        // while 0 or 100 gives 100.
        result.reactions = reactions.SelectMany(static reaction => reaction.targets.Select(entry =>
        {
            var summary = Summarize(entry);
            summary.react_unit = reaction.self;
            summary.reaction = reaction.skill.EffectRate is >= 1 and <= 99 and var rate ? rate : 100;
            return summary;
        })).ToList();
    }

    /// <summary>
    /// Blows are counted when all hits are alike: 40, 40, 40 gives 3, but 40, 41 gives 1. Without
    /// hits TrueForAll holds and hits[0] is not read, so blows is 0.
    /// </summary>
    private static UnitResult Summarize(LogSkill.Target entry, int luck = 0) => new()
    {
        unit = entry.target,
        hp_damage = entry.GetTotalHpDamage(),
        hp_heal = entry.GetTotalHpHeal(),
        mp_damage = entry.GetTotalMpDamage(),
        mp_heal = entry.GetTotalMpHeal(),
        blows = entry.hits.TrueForAll(hit => (hit.hp_damage, hit.mp_damage) == (entry.hits[0].hp_damage, entry.hits[0].mp_damage)) ? entry.hits.Count : 1,
        luck = luck * entry.hits.Count,
        critical = entry.GetTotalCriticalRate(),
        avoid = entry.GetTotalAvoidRate(),
        cond_hit_lists = entry.CondHitLists.ConvertAll(static hit => new LogSkill.Target.CondHit(hit.Cond, hit.Per)),
        ct_change = entry.ChangeValueCT,
        ct_chance = entry.ChangeChanceCT,
    };
}
