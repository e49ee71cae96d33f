namespace VIDA;

// What the states that show skills share. The log has decided everything; here it is only told to the figures.
public partial class SceneBattle
{
    private const float MinLoadSkillTime = 0.75f;
    private const float RenkeiSceneFadeTime = 0.5f;
    private const float RenkeiSceneBrightness = 0.25f;
    private const float RenkeiChargeTime = 1;
    private const float RenkeiAssistInterval = 0.5f;
    private const float GlowFadeTime = 0.5f;

    private static readonly Color RenkeiChargeColor = new(0, 0.5f, 1.5f, 0.5f);

    // The two who use a skill together, and whether the one whose turn it is plays the second part.
    private Unit? mCollaboMainUnit;
    private TacticsUnitController? mCollaboTargetTuc;
    private bool mIsInstigatorSubUnit;

    private SkillSplash? mSkillSplash;
    private SkillSplashCollabo? mSkillSplashCollabo;

    /// <summary>The skill is still being prepared: a picture that comes later would stay over it.</summary>
    private bool mIsSplashDue;

    /// <summary>The skill begins only when its picture has left.</summary>
    private bool mWaitSkillSplashClose;

    /// <summary>Those whose shields the last skill has shown already.</summary>
    private readonly List<TacticsUnitController> mIgnoreShieldEffect = [];

    public Unit? CollaboMainUnit => mIsInstigatorSubUnit ? mCollaboTargetTuc.OrNull()?.Unit : mCollaboMainUnit;
    public Unit? CollaboSubUnit => mIsInstigatorSubUnit ? mCollaboMainUnit : mCollaboTargetTuc.OrNull()?.Unit;

    private TacticsUnitController? CollaboPartner => mCollaboTargetTuc.OrNull();

    private LogSkill? HeadSkill => Core.Logs.Peek as LogSkill;

    /// <summary>Somebody else than the player at this device aimed the skill.</summary>
    private bool IsAimedByOthers(Unit user) => Core.IsUnitAuto(user) || Core.EntryBattleMultiPlayTimeUp;

    private bool IsTakingPartLoading => mUnitsInBattle.Exists(static unit => unit.IsLoading);

    private bool IsTakingPartReady => mUnitsInBattle.TrueForAll(static unit => !unit.IsLoading && unit.isIdle);

    private static float SkillCameraDistance(bool isBig)
    {
        var settings = GameSettings.Instance;
        return settings.GameCamera_SkillCameraDistance + (isBig ? settings.GameCamera_BigUnitAddDistance : 0);
    }

    private bool InvolvesBigUnit(LogSkill log) =>
        log.targets.Select(static entry => entry.target).Prepend(log.self).Any(unit => !unit.IsNormalSize && FindUnitController(unit));

    private void SetCollaboPartner(LogSkill log)
    {
        (mCollaboMainUnit, mCollaboTargetTuc, mIsInstigatorSubUnit) = (log.self, null, false);
        if (!log.skill.IsCollabo || log.self.GetUnitUseCollaboSkill(log.skill, log.self.x, log.self.y) is not { } partner) return;
        mCollaboTargetTuc = FindUnitController(partner);
        mIsInstigatorSubUnit = partner.UnitParam.iname == log.skill.SkillParam.CollaboMainId;
    }

    private void SetHpCost(LogSkill log, TacticsUnitController user)
    {
        if (log.skill.SkillParam.hp_cost <= 0) return;
        int cost = log.skill.GetHpCost(log.self);
        user.SetHpCostSkill(cost);
        CollaboPartner?.SetHpCostSkill(cost);
    }

    /// <summary>Has a target learn the motions with which it will take the hits.</summary>
    private static void LoadReactions(TacticsUnitController target, LogSkill.Target entry)
    {
        bool avoidsAll = entry.IsAvoid();
        if (avoidsAll || entry.IsCombo() && entry.IsAvoidJustOne()) target.LoadDodgeAnimation();
        if (!avoidsAll) target.LoadDamageAnimations();
    }

    private void TurnToSkill(LogSkill log, TacticsUnitController user)
    {
        var unit = log.self;
        var direction = mSkillDirectionByKouka;
        bool isOthersTurn = Core.IsMultiPlay && Core.CurrentUnit?.OwnerPlayerIndex != Core.MyPlayerIndex;
        if (Core.IsUnitAuto(unit) || isOthersTurn || log.skill.IsCastSkill() || log.skill.IsNeedResetDirection)
        {
            var cell = CalcCoord(user.CenterPosition);
            var area = Core.CreateScopeGridMap(unit, cell.x, cell.y, log.pos.x, log.pos.y, log.skill);
            area.set(log.pos.x, log.pos.y, true);
            direction = GetSkillDirectionByTargetArea(unit, cell.x, cell.y, area);
        }
        user.SkillTurn(log, direction);
        CollaboPartner?.SkillTurn(log, direction);
    }

    /// <summary>The middle of each cell that an area skill reaches, row by row.</summary>
    private Vector3[] HitCells(LogSkill log)
    {
        if (!log.skill.IsAreaSkill()) return [];
        var area = Core.CreateScopeGridMap(log.self, log.self.x, log.self.y, log.pos.x, log.pos.y, log.skill);
        var cells = new List<Vector3>();
        for (int y = 0; y < area.h; y++)
            for (int x = 0; x < area.w; x++)
                if (area.get(x, y)) cells.Add(CalcGridCenter(x, y));
        return [.. cells];
    }

    /// <summary>Tells all figures what the skill will do to them; answers those of the targets.</summary>
    private TacticsUnitController[] PrepareHits(LogSkill log, TacticsUnitController user)
    {
        user.SetHitInfoSelf(log.self_effect);
        CollaboPartner?.SetHitInfoSelf(new LogSkill.Target());
        foreach (var sound in user.LoadedSkillEffect?.ExplosionSounds ?? []) sound.IsCritical = false;
        return [.. log.targets.Select(entry => PrepareHit(log, entry))];
    }

    private TacticsUnitController PrepareHit(LogSkill log, LogSkill.Target entry)
    {
        var target = FindUnitController(entry.target)!;
        bool dodges = entry.IsAvoid();
        (target.ShouldDodgeHits, target.ShouldPerfectDodge, target.ShouldDefendHits) = (dodges, entry.IsPerfectAvoid(), entry.IsDefend() && !dodges);
        target.SetHitInfo(entry);
        target.ShowCriticalEffectOnHit = !dodges && entry.IsCritical();
        target.ShowBackstabEffectOnHit = !dodges && (entry.hitType & EHitTypes.BackAttack) != 0 && log.skill.IsNormalAttack();
        target.ShowElementEffectOnHit = dodges || entry.IsNormalEffectElement() ? TacticsUnitController.EElementEffectTypes.Normal
            : entry.IsWeakEffectElement() ? TacticsUnitController.EElementEffectTypes.Effective
            : TacticsUnitController.EElementEffectTypes.NotEffective;
        var settings = GameSettings.Instance;
        target.DrainGemsOnHit = 0;
        if (entry.gems >= 1)
        {
            (target.DrainGemsOnHit, target.GemDrainEffects) = (entry.hitType & (EHitTypes.SideAttack | EHitTypes.BackAttack)) switch
            {
                0 => (settings.Gem_DrainCount_FrontHit, mGemDrainEffect_Front),
                EHitTypes.BackAttack => (settings.Gem_DrainCount_BackHit, mGemDrainEffect_Back),
                _ => (settings.Gem_DrainCount_SideHit, mGemDrainEffect_Side),
            };
            target.GemDrainHitEffect = mGemDrainHitEffect;
        }
        target.KnockBackGrid = entry.KnockBackGrid;
        return target;
    }

    private static void ForgetHits(IEnumerable<TacticsUnitController> targets)
    {
        foreach (var target in targets)
        {
            if (!target) continue;
            target.ShouldDodgeHits = target.ShouldPerfectDodge = target.ShouldDefendHits = false;
            target.ShowCriticalEffectOnHit = target.ShowBackstabEffectOnHit = false;
            target.ShowElementEffectOnHit = TacticsUnitController.EElementEffectTypes.Normal;
            target.DrainGemsOnHit = target.AttackedCounter = 0;
        }
    }

    private void RefreshSkillUsers(LogSkill log)
    {
        RefreshUnitStatus(log.self);
        if (log.skill.IsCollabo && Core.GetUnitUseCollaboSkill(log.self, log.skill) is { } partner) RefreshUnitStatus(partner);
    }

    /// <summary>The user of a transformation goes, and stands there as somebody else.</summary>
    private void ShowTransformed(LogSkill log, TacticsUnitController? user)
    {
        if (user)
        {
            HideUnitMarkers(log.self);
            mTacticsUnits.Remove(user!);
            Objects.Destroy(user!.GameObject);
        }
        if (FirstTarget(log) is not { } next) return;
        next.SetVisible(true);
        next.UpdateShields(true);
        PopupNote(next, LocalizedText.Get("quest.POP_FORM", next.Unit!.UnitParam.name));
    }

    private void ShowPlacedObject(LogSkill log)
    {
        if (!log.skill.IsSetBreakObjSkill() || FirstTarget(log) is not { } placed) return;
        placed.SetVisible(true);
        OnGimmickUpdate();
    }

    private TacticsUnitController? FirstTarget(LogSkill log) => log.targets is [var first, ..] ? FindUnitController(first.target).OrNull() : null;

    /// <summary>What follows a skill: first a story that waits for it, if there is one. Answers whether it begins.</summary>
    private bool TriggerSkillStory(LogSkill log)
    {
        mIgnoreShieldEffect.Clear();
        var user = FindUnitController(log.self).OrNull();
        if (user is not null) mIgnoreShieldEffect.Add(user);
        foreach (var entry in log.targets)
            if (!entry.isProcShield && FindUnitController(entry.target).OrNull() is { } target) mIgnoreShieldEffect.Add(target);
        if (mEventScript.OrNull() is not { } script || user is null || log.targets.Count == 0) return false;
        var targets = log.targets.Select(entry => FindUnitController(entry.target)).OfType<TacticsUnitController>().ToList();
        mEventSequence = script.OnUseSkill(EventScript.SkillTiming.AFTER, user, log.skill, targets, mIsFirstPlay);
        return mEventSequence;
    }

    private void GotoAfterSkill(LogSkill log)
    {
        if (TriggerSkillStory(log)) GotoState<State_WaitEvent<State_SpawnShieldEffects>>();
        else GotoState<State_SpawnShieldEffects>();
    }

    private void CloseSkillSplash()
    {
        mSkillSplash.OrNull()?.Close();
        mSkillSplashCollabo.OrNull()?.Close();
        (mSkillSplash, mSkillSplashCollabo, mIsSplashDue) = (null, null, false);
    }

    /// <summary>Lets off an effect where a figure stands.</summary>
    private static void SpawnAt(GameObject? template, TacticsUnitController? figure)
    {
        if (figure) GameUtility.SpawnParticle(template, figure!.Transform);
    }
}
