using System.Collections;

namespace VIDA;

// When a skill hits, and what is seen of each hit. The battle has decided everything before; here it is only shown.
public partial class TacticsUnitController
{
    // Voices by how much of the HP a blow takes.
    private static readonly string[] AttackVoices = ["battle_0031", "battle_0032", "battle_0033"];
    private static readonly string[] DamageVoices = ["battle_0034", "battle_0035", "battle_0036"];
    private const string HealVoice = "battle_0018";

    private GameObject? mLastHitEffect;
    private LogSkill.Target? mHitInfo;
    private LogSkill.Target? mHitInfoSelf;
    private int mDamageDispCounter;
    private int mHealDispCounter;

    // Gems that fly from whom is hit; set on the template.
    public GemParticle?[] GemDrainEffects = [];
    public GameObject? GemDrainHitEffect;

    // The scene sets these on targets before a skill begins.
    [NonSerialized] public bool ShouldDodgeHits;
    [NonSerialized] public bool ShouldPerfectDodge;
    [NonSerialized] public bool ShouldDefendHits;
    [NonSerialized] public bool ShowCriticalEffectOnHit;
    [NonSerialized] public bool ShowBackstabEffectOnHit;
    [NonSerialized] public EElementEffectTypes ShowElementEffectOnHit = EElementEffectTypes.Normal;
    [NonSerialized] public int DrainGemsOnHit;
    [NonSerialized] public int AttackedCounter;

    public enum EElementEffectTypes
    {
        NotEffective = 0,
        Normal = 1,
        Effective = 2,
    }

    public void SetHitInfo(LogSkill.Target? target) => mHitInfo = target;

    public void SetHitInfoSelf(LogSkill.Target? selfTarget) => mHitInfoSelf = selfTarget;

    public void SetLastHitEffect(GameObject? effect) => mLastHitEffect = effect;

    public override void OnEventStart(AnimEvent e, float weight)
    {
        if (mSkillVars is not { } vars) return;
        var effect = vars.mSkillEffect.OrNull();
        switch (e)
        {
            case ToggleCamera toggle:
                ChooseCamera(toggle.CameraID);
                break;
            case HitFrame hit when !IsRangedSkillType() || effect is { IsTeleportMode: true }:
                vars.NumHitsLeft--;
                if (vars.Skill.IsBattleSkill()) ForgetTargetBuffEffects();
                foreach (var target in vars.Targets) Resolve(target, hit.ReactionType, true);
                if (vars.IsLastHit) TellIfNobody(vars.mTargetPosition);
                break;
            case ChantFrame chant when effect?.ChantEffect.OrNull() is { } template:
                vars.mChantEffect = SpawnAt(chant, template);
                GameUtility.SetLayer(vars.mChantEffect, GameObject.Layer, true);
                if (chant.AttachEffect) vars.mChantEffect.Transform.SetParent(BoneOf(chant) ?? UnitObject?.Transform ?? Transform);
                break;
            case ProjectileFrame shot when effect is not null && IsRangedSkillType():
                Shoot(shot, effect);
                break;
            case CameraShake:
                (vars.mCameraShakeSeedX, vars.mCameraShakeSeedY) = (Random.Shared.NextSingle(), Random.Shared.NextSingle());
                break;
            case TargetState state when vars.mTargetController.OrNull() is { } only:
                if (state.State == TargetState.StateTypes.Stand) only.PlayIdle();
                else if (state.State == TargetState.StateTypes.Down) only.PlayDown();
                else only.PlayKirimomi();
                break;
            case AuraFrame aura when vars.mAuraEnable && effect?.AuraEffect.OrNull() is { } template:
                var made = SpawnAt(aura, template);
                made.Transform.SetParent(BoneOf(aura) ?? GetCharacterRoot());
                vars.mAuras.Add(made);
                break;
            case UnitVoiceEvent:
                bool first = vars.MaxPlayVoice == vars.NumPlayVoice--;
                mUnit?.PlayBattleVoice(first && FirstVoice(vars, criticalFirst: false) is { } special ? special : AttackVoices[StrengthOf(LargestHit(vars))]);
                break;
        }
    }

    public override void OnEvent(AnimEvent e, float time, float weight)
    {
        if (mSkillVars is { } vars && e is CameraShake shake)
            vars.mCameraShakeOffset = shake.CalcOffset(time, vars.mCameraShakeSeedX, vars.mCameraShakeSeedY);
    }

    /// <summary>Shows the next hit of a skill without its motion; whether more follow.</summary>
    public bool DirectionOff_OnEventStart()
    {
        if (mSkillVars is not { } vars) return false;
        vars.NumHitsLeft = vars.Targets.Exists(static target => target.mHitInfo?.IsCombo() == true) ? Math.Max(vars.NumHitsLeft - 1, 0) : 0;
        var reaction = vars.mSkillEffect.OrNull()?.RangedHitReactionType ?? HitReactionTypes.None;
        foreach (var target in vars.Targets)
        {
            bool shows = target.mHitInfo?.IsCombo() == true || vars.IsLastHit;
            Resolve(target, reaction, false, shows);
        }
        if (vars.IsLastHit) TellIfNobody(vars.mTargetPosition);
        if (vars.MaxPlayVoice == vars.NumPlayVoice--)
        {
            int strength = StrengthOf(LargestHit(vars));
            foreach (var target in vars.Targets)
                if (!target.ShouldDodgeHits) target.UpdateBadStatus();
            mUnit?.PlayBattleVoice(strength > 0 ? AttackVoices[strength] : FirstVoice(vars, criticalFirst: true) ?? AttackVoices[0]);
        }
        return vars.NumHitsLeft > 0;
    }

    public bool HitTimerExists(TacticsUnitController target) => mSkillVars?.HitTimers.Exists(timer => timer.Target == target) == true;

    /// <summary>Takes a hit, unless it is busy with a skill of its own or can't move at all.</summary>
    public void PlayDamage(HitReactionTypes hitType)
    {
        if (mSkillVars is not null) return;
        if (mUnit is { } unit && !unit.IsEnablePlayAnimCondition()) UpdateBadStatus();
        else if (IsBreakObj) return;
        else if (mStateMachine.State is State_BigUnitBsIdle or State_BigUnitBsDamage) PlayBigUnitBsDamage();
        else if (hitType is HitReactionTypes.Normal or HitReactionTypes.Aerial) mStateMachine.GotoState<State_NormalDamage>();
        else if (hitType == HitReactionTypes.Kirimomi) PlayKirimomi();
    }

    public void PlayDamageReaction(int damage, HitReactionTypes hitType = HitReactionTypes.Normal)
    {
        if (damage > 0 && !ShouldDefendHits) PlayDamage(hitType);
    }

    public void PlayDodge(bool perfectAvoid, bool is_disp_popup = true)
    {
        if (is_disp_popup && SceneBattle.Instance.OrNull() is { } scene)
        {
            if (perfectAvoid) scene.PopupPefectAvoid(UIDispPosition, 0);
            else scene.PopupMiss(UIDispPosition, 0);
        }
        if (mSkillVars is not null || mUnit is { } unit && !unit.IsEnablePlayAnimCondition()) return;
        if (FindAnimation(ID_BATTLE_DODGE) is null || mStateMachine.State is State_BigUnitBsIdle or State_BigUnitBsDamage) return;
        mStateMachine.GotoState<State_Dodge>();
    }

    /// <summary>A hit whose time has come.</summary>
    public void HitDelayed(TacticsUnitController target)
    {
        if (mSkillVars is not { } vars || !target) return;
        if (!vars.IsRay) (vars.TotalHits, vars.NumHitsLeft) = (1, 0);
        var effect = vars.mSkillEffect.OrNull();
        if (effect is { HitColorBlendTime: > 0 }) target.FadeBlendColor(effect.HitColor, effect.HitColorBlendTime);
        var reaction = effect?.RangedHitReactionType ?? HitReactionTypes.None;
        bool dodges = target.ShouldDodgeHits, perfect = target.ShouldPerfectDodge;
        if (vars.IsRay && CurrentHit(target) is { } hit) (dodges, perfect) = (hit.is_avoid, hit.is_pf_avoid);
        if (dodges && reaction != HitReactionTypes.None)
        {
            target.PlayDodge(perfect);
            if (effect is not { AlwaysExplode: true })
            {
                AvoidDisplayBuffEffect(target);
                target.AttackedCounter++;
                return;
            }
        }
        HitTarget(target, reaction, true);
        CountDamage(target);
        target.AttackedCounter++;
    }

    /// <summary>Shows one hit on one target.</summary>
    public void HitTarget(TacticsUnitController target, HitReactionTypes hitReaction = HitReactionTypes.None, bool doReaction = true)
    {
        if (mSkillVars is not { } vars || target.mHitInfo is not { } info) return;
        var (skill, scene) = (vars.Skill, SceneBattle.Instance.OrNull());
        var hit = CurrentHit(target);
        int hpDamage = hit?.hp_damage ?? info.GetTotalHpDamage(), mpDamage = hit?.mp_damage ?? info.GetTotalMpDamage();
        int hpHeal = info.GetTotalHpHeal(), mpHeal = info.GetTotalMpHeal();
        bool avoids = hit?.is_avoid ?? target.ShouldDodgeHits, last = vars.IsLastHit;
        bool guts = (info.hitType & EHitTypes.Guts) != 0, carries = skill.effect_type is SkillEffectTypes.Changing or SkillEffectTypes.Throw;

        if (doReaction && (hpDamage > 0 || mpDamage > 0) && !target.ShouldDefendHits) target.PlayDamage(hitReaction);
        if (last) target.BeginKnockBack();
        if (vars.IsFirstHit && target != this && skill.effect_type is not (SkillEffectTypes.Throw or SkillEffectTypes.DynamicTransformUnit)) target.FaceAttacker(this);
        target.DrainGems(this);
        if (!target.ShouldDefendHits && !carries) SpawnHitEffect(target, last);
        if (skill.IsTransformSkill()) StartTask(GiveWay(target));
        if (!info.IsCombo() && !last) return; // two fists, but one blow, of which everything is told once

        StartTask(ShowHitPopup(target, critical: target.ShowCriticalEffectOnHit, backstab: target.ShowBackstabEffectOnHit && scene is not null,
            guard: target.ShouldDefendHits, weak: target.ShowElementEffectOnHit == EElementEffectTypes.Effective,
            resist: target.ShowElementEffectOnHit == EElementEffectTypes.NotEffective, absorb: info.shieldDamage > 0, is_guts: guts));
        if (!avoids && skill.IsDamagedSkill())
        {
            StartTask(ShowHitPopup(target, hpDamage: hpDamage > 0, hpDamageValue: hpDamage, mpDamage: mpDamage > 0, mpDamageValue: mpDamage));
            if (!vars.UseBattleScene && hpDamage > 0)
            {
                target.UpdateHPRelative(-hpDamage, last ? 0.5f : 0.1f, skill.IsMhmDamage());
                if (mUnit is not null) target.OnHitGaugeWeakRegist(mUnit, skill);
                target.ChargeIcon?.Close();
                target.SayDamage(vars, Math.Max(hpDamage, mpDamage));
            }
        }
        StartTask(ShowHealPopup(target, hpHeal, mpHeal, 0, 0));
        if (skill.IsHealSkill() && hpHeal == 0) scene?.PopupHpHealNumber(target, 0); // something keeps the target from being healed
        bool healsOnMap = !vars.UseBattleScene && hpHeal > 0;
        if (healsOnMap) target.UpdateHPRelative(hpHeal);
        bool thanks = target != this && (healsOnMap || mpHeal > 0);
        if (thanks) target.mUnit?.PlayBattleVoice(HealVoice);
        bool lastOfCombo = vars.mTargetEffectList.Count == 0 || target.AttackedCounter >= skill.ComboNum - 1;
        if (lastOfCombo && !vars.mIsFinishedBuffEffectTarget && ShowParamChange(target, info) && !thanks && target != this && info.buff.CheckEffect())
            target.mUnit?.PlayBattleVoice(HealVoice);
        if (mpHeal > 0 || mpDamage > 0 && last) UnitQueue.Instance.OrNull()?.Refresh(target.mUnit!);
    }

    /// <summary>The shape that the unit takes appears in its place while the glow is brightest.</summary>
    private IEnumerator GiveWay(TacticsUnitController shape)
    {
        yield return WaitFor.Seconds(0.15f);
        SetVisible(false);
        shape.SetVisible(true);
    }

    public void SpawnHitEffect(TacticsUnitController target, bool isLast)
    {
        if (mSkillVars is not { } vars || vars.mSkillEffect.OrNull() is not { } effect) return;
        var point = PointOn(target);
        bool ends = target.AttackedCounter >= vars.Skill.ComboNum - 1;
        effect.SpawnExplosionEffect(0, point, Quaternion.Identity, Transform.EulerAngles.Y, ends ? BuffEffectsFor(target) : null, ends ? vars.mBuffEffectParam?.TargetEffSE : null);
        if (!isLast || !mLastHitEffect) return;
        GameUtility.SpawnParticle(mLastHitEffect, point, Quaternion.Identity);
        TimeManager.StartHitSlow(0.1f, 0.3f);
    }

    /// <summary>Who dodged the last of several hits may still have been touched by others.</summary>
    public void AvoidDisplayBuffEffect(TacticsUnitController target)
    {
        if (mSkillVars is not { TotalHits: > 0 } vars || target.mHitInfo is not { } info) return;
        if (vars.mTargetEffectList.Count == 0 || vars.TotalHits != target.AttackedCounter + 1) return;
        if (info.hits.Take(vars.TotalHits).All(static hit => hit.is_avoid)) return;
        SpawnBuffDebuffEffect(false, target);
        if (!vars.mIsFinishedBuffEffectTarget) ShowParamChange(target, info);
    }

    public void SpawnBuffDebuffEffect(bool is_self, TacticsUnitController controller)
    {
        if (mSkillVars is not { } vars) return;
        var effects = is_self ? vars.mSelfEffectList : BuffEffectsFor(controller);
        if (effects.Count == 0) return;
        bool turned = !is_self || vars.mSkillEffect.OrNull()?.HitEffects.SyncDirection == true;
        var rotation = turned ? Angles.Euler(0, controller.Transform.EulerAngles.Y, 0) : Quaternion.Identity;
        new GameObject(nameof(DelayedEffectSpawner)).Add<DelayedEffectSpawner>().BuffDebuffEffectInit(effects, controller.Transform.Position, rotation,
            is_self ? vars.mBuffEffectParam?.SelfEffSE : vars.mBuffEffectParam?.TargetEffSE);
    }

    public void BuffEffectTarget()
    {
        if (mSkillVars is not { Skill: { } skill } vars || !skill.IsPrevApply()) return;
        foreach (var target in vars.Targets)
            if (target.mHitInfo is { } info) ShowParamChange(target, info);
        vars.mIsFinishedBuffEffectTarget = true;
    }

    public void BuffEffectSelf()
    {
        if (mSkillVars is not { Skill: { } skill } vars || !skill.IsPrevApply()) return;
        if (mHitInfoSelf is not { } info || !info.IsBuffEffect()) return;
        SceneBattle.Instance.OrNull()?.PopupParamChange(UIDispPosition, info.buff, info.debuff, 0);
        vars.mIsFinishedBuffEffectSelf = true;
    }

    /// <summary>What the skill did to its own user.</summary>
    public void SkillEffectSelf()
    {
        if (mSkillVars is not { } vars || mHitInfoSelf is not { } info) return;
        if (info.hits.Count == 0 && !info.IsBuffEffect() && vars.HpCostDamage == 0) return;
        int damage = vars.HpCostDamage + info.GetTotalHpDamage(), hpHeal = info.GetTotalHpHeal(), mpHeal = info.GetTotalMpHeal();
        if ((damage > 0 || info.GetTotalMpDamage() > 0 || info.debuff.CheckEffect()) && !ShouldDefendHits) PlayDamage(HitReactionTypes.Normal);
        bool showsGauge = !vars.UseBattleScene && (hpHeal > 0 || damage > 0);
        var scene = SceneBattle.Instance.OrNull();
        scene?.PopupJewels(UIDispPosition, -info.GetTotalMpDamage());
        if (damage > 0)
        {
            scene?.PopupDamageNumber(this, damage, 0);
            if (vars.HpCostDamage > 0) scene?.PopupChange(UIDispPosition, LocalizedText.Get("quest.POP_HP_COST"), isWorse: true);
            CountDamage(this, damage);
            if (showsGauge)
            {
                UpdateHPRelative(-damage);
                if (mUnit is not null) OnHitGaugeWeakRegist(mUnit, vars.Skill);
                ChargeIcon?.Close();
            }
        }
        if (hpHeal > 0 || mpHeal > 0)
        {
            StartTask(info.hits.Count > 1 ? ComboShowHealPopup(this, mpHeal) : ShowHealPopup(this, hpHeal, mpHeal, 0, 0));
            mSigns.ShowDrainEffect();
            if (hpHeal > 0 && vars.Skill.absorb_damage_rate > 0) scene?.PopupChange(UIDispPosition, LocalizedText.Get("quest.POP_DRAINS"), isWorse: false);
            if (showsGauge)
            {
                UpdateHPRelative(hpHeal);
                ChargeIcon?.Close();
            }
        }
        if (!vars.mIsFinishedBuffEffectSelf && info.IsBuffEffect() && scene is not null)
        {
            scene.PopupParamChange(UIDispPosition, info.buff, info.debuff, 0);
            SpawnBuffDebuffEffect(true, this);
        }
        UpdateBadStatus();
    }

    public void SpawnDefendHitEffect(SkillData? defSkill, int useCount, int useCountMax)
    {
        if (defSkill?.SkillParam.defend_effect is not { } name || mDefendSkillEffects.GetValueOrDefault(name).OrNull() is not { } template) return;
        if (GameUtility.SpawnParticle(template, Transform.Position, Quaternion.Identity)?.Get<Animator>() is not { } animator) return;
        animator.SetInt("skill_count", useCount);
        if (useCountMax > 0) animator.SetFloat("skill_count_norm", useCount / (float)useCountMax);
    }

    /// <summary>Lets gems fly to whom they go.</summary>
    public void DrainGems(TacticsUnitController goal)
    {
        if (DrainGemsOnHit <= 0 || GemDrainEffects.Length == 0) return;
        // Only looks are random here, so the battle's own dice stay untouched.
        var random = Random.Shared;
        int count = DrainGemsOnHit + random.Next(Math.Max(GameSettings.Instance.Gem_DrainCount_Randomness, 1));
        var away = CenterPosition - goal.CenterPosition;
        var axis = away == default ? Vector3.UnitY : Vector3.Normalize(away);
        for (; count > 0; count--)
        {
            if (Array.Find(GemDrainEffects, static gem => gem.OrNull() is { GameObject.Active: false }) is not { } gem) return;
            gem.Reset();
            gem.GameObject.SetActive(true);
            gem.Transform.Position = CenterPosition;
            gem.Transform.Rotation = Quaternion.CreateFromAxisAngle(axis, random.Next(135, 225) * MathF.PI / 180) * Angles.Euler(random.Next(70, 110), 0, 0);
            (gem.TargetObject, gem.TargetOffset) = (goal.Transform, goal.CenterPosition - goal.Transform.Position);
            if (!GemDrainHitEffect) continue;
            GemParticleHitEffect.IsEnable = true;
            gem.GameObject.RequireComponent<GemParticleHitEffect>().EffectPrefab = GemDrainHitEffect;
        }
    }

    public void StopAura()
    {
        if (mSkillVars is null) return;
        foreach (var aura in mSkillVars.mAuras)
        {
            GameObject? ended = aura;
            GameUtility.EndEffect(ref ended);
        }
        mSkillVars.mAuras.Clear();
        mSkillVars.mAuraEnable = false;
    }

    // Runs while the skill does, behind everything else in a frame.
    private IEnumerator AsyncHitTimer()
    {
        while (mSkillVars is { } vars)
        {
            for (int i = 0; i < vars.HitTimers.Count;)
            {
                var timer = vars.HitTimers[i];
                if (timer.HitTime > Clock.Now)
                {
                    i++;
                    continue;
                }
                vars.HitTimers.RemoveAt(i);
                HitDelayed(timer.Target);
            }
            yield return WaitFor.EndOfFrame;
        }
    }

    private void Resolve(TacticsUnitController target, HitReactionTypes reaction, bool doReaction, bool shows = true)
    {
        var vars = mSkillVars!;
        bool dodges = target.ShouldDodgeHits, perfect = target.ShouldPerfectDodge;
        if (CurrentHit(target) is { } hit) (dodges, perfect) = (hit.is_avoid, hit.is_pf_avoid);
        if (dodges)
        {
            bool isCombo = target.mHitInfo?.IsCombo() == true; // else it dodges only once, with the last strike of the motion
            if (isCombo || vars.IsLastHit) target.PlayDodge(perfect, !vars.UseBattleScene || vars.IsFirstHit || !isCombo);
            if (vars.IsLastHit) target.BeginKnockBack();
            if (vars.mSkillEffect.OrNull() is { AlwaysExplode: true } && vars.Skill.effect_type is not (SkillEffectTypes.Changing or SkillEffectTypes.Throw))
                SpawnHitEffect(target, vars.IsLastHit);
            AvoidDisplayBuffEffect(target);
        }
        else if (shows)
        {
            HitTarget(target, reaction, doReaction);
            CountDamage(target);
        }
        target.AttackedCounter++;
    }

    /// <summary>The entry of the current hit, where the log has one for each and the motion strikes more than once: a single strike shows them all together.</summary>
    private LogSkill.HitData? CurrentHit(TacticsUnitController target)
    {
        if (mSkillVars!.TotalHits < 2 || target.mHitInfo is not { } info || !info.IsCombo()) return null;
        int index = info.hits.Count - 1 - mSkillVars.NumHitsLeft;
        return info.hits[(uint)index < (uint)info.hits.Count ? index : 0];
    }

    /// <summary>Whoever was to be hit or healed may have left the place while the skill was prepared.</summary>
    private void TellIfNobody(Vector3 place)
    {
        if (mSkillVars is not { Targets.Count: 0, Skill: { } skill } || !skill.IsDamagedSkill() && !skill.IsHealSkill()) return;
        SceneBattle.Instance.OrNull()?.PopupNobody(place);
    }

    private void BeginKnockBack()
    {
        if (mKnockBackGrid is not null) mKnockBackMode = eKnockBackMode.START;
    }

    private void FaceAttacker(TacticsUnitController attacker)
    {
        AutoUpdateRotation = false;
        bool onTop = attacker.mSkillVars?.Skill.cast_type == ECastTypes.Jump && attacker.Transform.Position == Transform.Position;
        if (onTop && attacker.mUnit is { } unit && SceneBattle.Instance.OrNull() is { } scene) LookAt(scene.CalcGridCenter(unit.x, unit.y));
        else LookAt(attacker.CenterPosition);
    }

    private static void CountDamage(TacticsUnitController target, TacticsUnitController attacker, int damage)
    {
        if (attacker.mUnit is { } user && target.mUnit is { } hurt) GameManager.Instance.Player.OnDamageToEnemy(user, hurt, damage);
    }

    private void CountDamage(TacticsUnitController target) => CountDamage(target, this, target.mHitInfo?.GetTotalHpDamage() ?? 0);

    private void CountDamage(TacticsUnitController target, int damage) => CountDamage(target, this, damage);

    private static string? FirstVoice(SkillVars vars, bool criticalFirst)
    {
        string? critical = vars.Targets.Exists(static target => target.ShowCriticalEffectOnHit) ? "battle_0012" : null;
        string? answer = vars.Skill.IsReactionSkill() && vars.Skill.IsDamagedSkill() ? "battle_0013" : null;
        return criticalFirst ? critical ?? answer : answer ?? critical;
    }

    private float LargestHit(SkillVars vars)
    {
        long most = mUnit?.GetMaximumHP() ?? 0;
        return vars.Targets.Where(static target => !target.ShouldDodgeHits)
            .Select(target => most == 0 ? 1 : (target.mHitInfo?.GetTotalHpDamage() ?? 0) / Math.Max(vars.TotalHits, 1) / (float)most).DefaultIfEmpty().Max();
    }

    private static int StrengthOf(float share) => share >= 0.75f ? 2 : share > 0.5f ? 1 : 0;

    private void SayDamage(SkillVars vars, int damage)
    {
        if (mUnit is null) return;
        if (ShouldDefendHits)
        {
            if (vars.TotalHits - vars.NumHitsLeft <= 1) mUnit.PlayBattleVoice("battle_0016");
            return;
        }
        long most = mUnit.GetMaximumHP();
        mUnit.PlayBattleVoice(DamageVoices[StrengthOf(most == 0 ? 1 : damage / Math.Max(vars.TotalHits, 1) / (float)most)]);
    }

    private void ForgetTargetBuffEffects()
    {
        mSkillVars!.mTargetEffectList.Clear();
        mSkillVars.mTargetEffectListForBigUnit.Clear();
    }

    private List<GameObject> BuffEffectsFor(TacticsUnitController target) =>
        target.mUnit is { IsNormalSize: false } ? mSkillVars!.mTargetEffectListForBigUnit : mSkillVars!.mTargetEffectList;

    private static Vector3 PointOn(TacticsUnitController target) =>
        target.Transform.Position + (target.mUnit is { IsNormalSize: false } large ? Vector3.UnitY * large.OffsZ : default);

    private Transform? BoneOf(AnimEventWithTarget e) => e.BoneName.Length == 0 ? null : GameUtility.findChildRecursively(Transform, e.BoneName);

    private GameObject SpawnAt(AnimEventWithTarget e, GameObject template)
    {
        e.CalcPosition(UnitObject ?? GameObject, template, out var position, out var rotation);
        return Objects.Copy(template, position, rotation);
    }
}
