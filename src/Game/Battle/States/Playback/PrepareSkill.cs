using System.Collections;

namespace VIDA;

public partial class SceneBattle
{
    private const string CutInVoice = "battle_0014";
    private const string NoVoice = "NONE";

    /// <summary>Has everything fetched that a skill needs before it shows, and shows what a machine aims at.</summary>
    private class State_PrepareSkill : State<SceneBattle>
    {
        private bool mLoadSplash;
        private float mWaitCount;
        private bool mIsLoadTransformUnit;
        private bool mIsLoadBreakObjUnit;

        public override void Begin(SceneBattle self)
        {
            if (self.HeadSkill is not { skill: { } skill } log)
            {
                DebugUtility.LogError("SkillParam が存在しません。");
                return;
            }
            mLoadSplash = !log.is_append;
            self.mSkillNamePlate.OrNull()?.Close(); // it may still tell of what somebody else began
            self.LoadShieldEffects();
            var user = self.FindUnitController(log.self)!;
            if (log.targets is [var first, ..])
            {
                mIsLoadTransformUnit = skill.IsTransformSkill();
                mIsLoadBreakObjUnit = skill.IsSetBreakObjSkill();
                if (mIsLoadTransformUnit) self.StartTask(self.loadTransformUnit(first.target, user, () => mIsLoadTransformUnit = false));
                if (mIsLoadBreakObjUnit) self.StartTask(self.loadBreakObjUnit(first.target, () => mIsLoadBreakObjUnit = false));
            }
            if (skill.DamageAbsorbRate > 0)
                user.SetDrainEffect(skill.IsJewelAttack() && self.mDrainMpEffectTemplate ? self.mDrainMpEffectTemplate : self.mDrainHpEffectTemplate);
            if (self.IsAimedByOthers(log.self) && !skill.IsTransformSkill()) ShowRange(self, log, user);
            self.DeleteOnGimmickIcon();
        }

        public override void Update(SceneBattle self)
        {
            if (self.HeadSkill is not { skill: { } skill } log)
            {
                self.RemoveLog();
                self.GotoState<State_WaitForLog>();
                return;
            }
            if (mIsLoadTransformUnit || mIsLoadBreakObjUnit) return;
            mWaitCount -= GameSettings.Instance.AiUnit_SkillWait * Clock.Delta;
            if (mWaitCount > 0) return;

            self.SetCollaboPartner(log);
            self.mIsSplashDue = true;
            self.StartTask(PrepareSkill(self, log.self, skill));
            if (self.IsAimedByOthers(log.self) && self.mTacticsSceneRoot.OrNull() is { } map)
            {
                map.HideGridLayer(GRIDLAYER_SHATEI);
                map.HideGridLayer(GRIDLAYER_KOUKA);
            }
            // Who strikes at nobody does so from afar.
            if (!self.mSkillMotion.IsBattleScene || log.targets.Count == 0 || self.FindUnitController(log.self)!.IsUseCommonAnim(skill.SkillParam))
            {
                self.GotoState<State_Map_PrepareSkill>();
                return;
            }
            self.BattleUI?.OnBattleStart();
            self.BattleUI?.OnCommandSelect();
            self.GotoState_WaitSignal<State_Battle_PrepareSkill>();
        }

        private void ShowRange(SceneBattle self, LogSkill log, TacticsUnitController user)
        {
            mWaitCount = 1;
            if (self.mTacticsSceneRoot.OrNull() is not { } map) return;
            var (cell, colors) = (self.CalcCoord(user.CenterPosition), GameSettings.Instance.Colors);
            map.ShowGridLayer(GRIDLAYER_SHATEI, self.Core.CreateSelectGridMap(log.self, cell.x, cell.y, log.skill), colors.AttackArea, true);
            var reached = self.Core.CreateScopeGridMap(log.self, cell.x, cell.y, log.pos.x, log.pos.y, log.skill);
            map.ShowGridLayer(GRIDLAYER_KOUKA, reached, colors.AttackArea2, false);
        }

        // Goes on while the next states already run; they close what it opened.
        private IEnumerator PrepareSkill(SceneBattle self, Unit unit, SkillData skill)
        {
            if (skill.IsAllowCutIn)
            {
                if (mLoadSplash)
                {
                    self.mWaitSkillSplashClose = skill.CastType == ECastTypes.Jump;
                    if (self.CollaboPartner is { Unit: { } partner })
                        yield return self.ShowCollaboSplash(self.mIsInstigatorSubUnit ? partner : unit, self.mIsInstigatorSubUnit ? unit : partner);
                    else yield return self.ShowSplash(unit, skill);
                }
                string? voice = skill.SkillParam.CollaboVoiceId;
                if (string.IsNullOrEmpty(voice)) unit.PlayBattleVoice(CutInVoice);
                else if (voice != NoVoice && self.CollaboPartner is not null) self.StartTask(self.cutinVoice(unit, skill));
                else if (voice != NoVoice) unit.PlayBattleVoice(voice);
            }
            if (self.mTutorialTriggers is not { } triggers || self.FindUnitController(self.Core.CurrentUnit).OrNull()?.Unit is not { } current) yield break;
            foreach (var trigger in triggers) trigger.OnUnitSkillStart(current, current.TurnCount);
        }
    }

    private IEnumerator ShowCollaboSplash(Unit main, Unit sub)
    {
        LoadRequest?[] requests =
        [
            AssetManager.LoadAsync<Texture>(PictureOf(main, AssetPath.UnitSkinImage2)), AssetManager.LoadAsync<Texture>(PictureOf(sub, AssetPath.UnitSkinImage2)),
            AssetManager.LoadAsync<Texture>(PictureOf(main, AssetPath.UnitSkinEyeImage)), AssetManager.LoadAsync<Texture>(PictureOf(sub, AssetPath.UnitSkinEyeImage)),
        ];
        foreach (var request in requests)
            while (request is { isDone: false }) yield return null;
        var template = GameUtility.LoadResourceAsync<SkillSplashCollabo>("SkillCollabo/collabo_base");
        while (template is { isDone: false }) yield return null;
        if (template?.asset is not SkillSplashCollabo splash || !mIsSplashDue) yield break;
        var pictures = requests.Select(static request => request?.asset as Texture).ToArray();
        mSkillSplashCollabo = Objects.Copy(splash);
        mSkillSplashCollabo.SetCharaImages(pictures[0], pictures[1], pictures[2], pictures[3]);
    }

    private IEnumerator ShowSplash(Unit unit, SkillData skill)
    {
        bool isCard = !string.IsNullOrEmpty(skill.CutInConceptCardId);
        var card = isCard ? GameManager.Instance.MasterParam.GetConceptCardParam(skill.CutInConceptCardId) : null;
        var first = AssetManager.LoadAsync<Texture>(card is null ? PictureOf(unit, AssetPath.UnitSkinIconMedium) : AssetPath.ConceptCard(card));
        var second = card is null ? AssetManager.LoadAsync<Texture>(PictureOf(unit, AssetPath.UnitSkinEyeImage)) : null;
        while (first is { isDone: false }) yield return null;
        while (second is { isDone: false }) yield return null;
        if (first?.asset is not Texture picture || card is null && second?.asset is not Texture) yield break;
        var template = GameUtility.LoadResourceAsync<SkillSplash>(card is null ? "SkillSplash/splash_base" : "SkillSplash/splash_concept");
        while (template is { isDone: false }) yield return null;
        if (template?.asset is not SkillSplash splash || !mIsSplashDue) yield break;
        mSkillSplash = Objects.Copy(splash);
        mSkillSplash.SetCharaImages(picture, second?.asset as Texture);
    }

    private static string PictureOf(Unit unit, Func<UnitParam, ArtifactParam?, string?, string> path) =>
        path(unit.UnitParam, unit.UnitData.GetSelectedSkin(), unit.UnitData.CurrentJobId);

    // One after the other calls out.
    private IEnumerator cutinVoice(Unit unit, SkillData skill)
    {
        if (CollaboPartner?.Unit is not { } partner) yield break;
        var (first, second) = mIsInstigatorSubUnit ? (partner, unit) : (unit, partner);
        first.PlayBattleVoice(skill.SkillParam.CollaboVoiceId);
        yield return WaitFor.Seconds(skill.SkillParam.CollaboVoicePlayDelayFrame / 30f);
        second.PlayBattleVoice(skill.SkillParam.CollaboVoiceId);
    }

    /// <summary>Makes the figure that the user of a skill turns into. It shows when the skill says so.</summary>
    private IEnumerator loadTransformUnit(Unit? unit, TacticsUnitController? bef_tuc, Action callback)
    {
        if (unit is null) yield break;
        var figure = AddHiddenFigure(unit);
        while (figure.IsInitLoading) yield return WaitFor.EndOfFrame;
        InitGauge(figure, unit);
        figure.AutoUpdateRotation = false;
        if (bef_tuc)
        {
            bef_tuc!.UpdateBadStatus();
            figure.Transform.Rotation = bef_tuc.Transform.Rotation;
            bef_tuc.ShowHPGauge(false);
        }
        else
        {
            figure.ResetRotation();
        }
        figure.SetVisible(false);
        callback();
    }

    /// <summary>Makes the figure of a thing that a skill puts onto the map, with a look for each stage of its breaking.</summary>
    private IEnumerator loadBreakObjUnit(Unit? unit, Action callback)
    {
        if (unit is null) yield break;
        var figure = AddHiddenFigure(unit);
        figure.ResetRotation();
        while (figure.IsInitLoading) yield return WaitFor.EndOfFrame;
        if (unit.IsBreakObj) yield return LoadDamageStages(figure);
        InitGauge(figure, unit);
        figure.SetVisible(false);
        callback();
    }

    private TacticsUnitController AddHiddenFigure(Unit unit)
    {
        var figure = new GameObject(unit.UnitName ?? "").Add<TacticsUnitController>();
        if (mTacticsSceneRoot) figure.Transform.SetParent(mTacticsSceneRoot!.Transform, keepWorld: false);
        figure.Transform.Position = CalcGridCenter(Core.GetUnitGridPosition(unit));
        mTacticsUnits.Add(figure);
        figure.SetupUnit(unit);
        figure.KeepUnitHidden = true;
        return figure;
    }

    private void InitGauge(TacticsUnitController figure, Unit unit)
    {
        GiveGauge(figure);
        unit.LoadBattleVoice();
    }
}
