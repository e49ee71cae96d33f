namespace VIDA.Tests.Battle.Figures;

/// <summary>What the battle's log says of a skill shows hit by hit.</summary>
public class HitTests : FigureTest
{
    private readonly TacticsUnitController user;
    private readonly TacticsUnitController target;
    private readonly long full;

    public HitTests()
    {
        Resources.Lay("SkillSeq/SKILLSEQ", new TextAsset { Bytes = "ID\tSKILL\tTYPE\tCHANT\nthree\tthree\tMelee\t\none\tone\tMelee\t\nshot\tshot\tRanged\t\nspell\tshot\tRanged\tgone"u8.ToArray() });
        SkillSequence.UnloadAll();
        var frames = new HitFrame[] { new() { Start = 0.2f }, new() { Start = 1.2f }, new() { Start = 2.2f } };
        Resources.Lay("CHM/_three", Clip(3, frames));
        Resources.Lay("CHM/_one", Clip(0.5f, frames[0]));
        Resources.Lay("CHM/_shot", Clip(0.5f));
        Resources.Lay("SkillEff/plain", new SkillEffect { ProjectileStartTime = 0, RangedHitReactionType = HitReactionTypes.Normal });
        LoadMaster();
        (user, target) = (Figure(), Figure(new(1, 0, 0), Rovan(EUnitSide.Enemy)));
        full = target.VisibleHPValue;
    }

    [Fact]
    public void ASkillOfOneBlowHurtsWithItsLastHit()
    {
        Use("three", "plain", Hit(30));
        Step(0.4f);
        Assert.False(target.isIdle); // staggers each time
        Assert.Equal(full, target.VisibleHPValue);
        Step(2);
        Assert.Equal(full - 30, target.VisibleHPValue);
        Step(2);
        Assert.True(user.isIdle);
        Assert.False(user.IsStartSkill());
    }

    [Fact]
    public void ComboHitsHurtEachForItself()
    {
        Use("three", "plain", Hit(10), Hit(0, avoids: true), Hit(20));
        Step(0.5f);
        Assert.Equal(full - 10, target.VisibleHPValue);
        Step(1);
        Assert.Equal(full - 10, target.VisibleHPValue);
        Step(1);
        Assert.Equal(full - 30, target.VisibleHPValue);
        Assert.Equal(3, target.AttackedCounter);
    }

    [Theory]
    [InlineData("one")]
    [InlineData("shot")]
    public void AMotionThatStrikesOnceShowsAllHitsTogether(string motion)
    {
        Use(motion, "plain", Hit(10), Hit(20));
        Step(2);
        Assert.Equal(full - 30, target.VisibleHPValue);
    }

    [Theory]
    [InlineData("shot", "plain")]
    [InlineData("shot", "gone")] // without its effect
    [InlineData("spell", "plain")] // without the clip of its chant
    public void ASkillWithoutAShotStillHitsFromAfar(string motion, string effect)
    {
        Use(motion, effect, Hit(30));
        Step(0.4f);
        Assert.Equal(full, target.VisibleHPValue);
        Step(1.5f);
        Assert.Equal(full - 30, target.VisibleHPValue);
        Assert.True(user.isIdle);
    }

    [Theory]
    [InlineData("three", true)]
    [InlineData("three", false)]
    [InlineData("shot", true)]
    [InlineData("shot", false)]
    public void WhenNobodyIsLeftToHitTheSkillSaysSoOnce(string motion, bool isThere)
    {
        var scene = Stage();
        scene.mNotePopup = new GameObject("Note", typeof(RectTransform));
        if (isThere) Use(motion, "plain", Hit(30));
        else user.StartSkill(target.Transform.Position, null, [], [], Prepare(motion, "plain"));
        Step(4);
        Assert.Equal(isThere ? 0 : 1, scene.mPopups.Count);
    }

    [Theory]
    [InlineData("one", true)]
    [InlineData("three", true)]
    [InlineData("three", false)]
    public void ADodgeIsToldOnceHoweverOftenTheMotionStrikes(string motion, bool isCloseUp)
    {
        var scene = Stage();
        scene.mMissPopup = new GameObject("Miss", typeof(RectTransform));
        target.ShouldDodgeHits = true;
        target.SetHitInfo(new LogSkill.Target { target = target.Unit!, hits = [Hit(0, avoids: true)] });
        user.StartSkill(target, null, Prepare(motion, "plain", isCloseUp: isCloseUp));
        Step(4);
        Assert.Single(scene.mPopups);
    }

    [Fact]
    public void WhatACloseUpDoesToItsUserStandsOnTheUser()
    {
        var scene = Stage();
        scene.mParamChangeEffectTemplate = new GameObject("Line", typeof(RectTransform));
        user.SetupUnit(Rovan(EUnitSide.Player)); // who has a cell on the map meanwhile
        var self = new LogSkill.Target();
        self.buff.SetBit(ParamTypes.Dex);
        user.SetHitInfoSelf(self);
        user.StartSkill(target, null, Prepare("one", "plain", isCloseUp: true));
        Step(2);
        Assert.Equal([user], scene.mPopups.Select(static sign => sign.Data.Over));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(25)]
    public void HealingTellsItsNumberAlsoWhenItDoesNothing(int heals)
    {
        var scene = Stage();
        scene.mHpHealTemplate = new GameObject("Number", typeof(RectTransform)).Add<DamagePopup>();
        target.SetHitInfo(new LogSkill.Target { target = target.Unit!, hits = [new(0, 0, 0, 0, heals, 0, 0, 0, false, false, false, 0, 0)] });
        user.StartSkill(target, null, Prepare("one", "plain", kind: SkillEffectTypes.Heal));
        Step(0.4f);
        Assert.Equal([heals], scene.mPopups.Select(static sign => sign.Popup.Get<DamagePopup>()!.Value));
    }

    [Theory]
    [InlineData("JEWELS_HIT", 22)]
    [InlineData("JEWELS_GAINED", 0, 22)]
    [InlineData("CAST_BROKEN", 0, 0, EHitTypes.CastBreak)]
    [InlineData("BARE", 0, 0, default(EHitTypes), true)]
    public void WhatNoNumberTellsIsNamed(string told, int jewelsLost, int jewelsGained = 0, EHitTypes type = default, bool losesBoosts = false)
    {
        var scene = Stage();
        scene.mDamageTemplate = scene.mMpHealTemplate = new GameObject("Number", typeof(RectTransform)).Add<DamagePopup>();
        scene.mParamChangeEffectTemplate = new GameObject("Line", typeof(RectTransform));
        var line = scene.mParamChangeEffectTemplate.Add<BuffEffectText>();
        line.Text = line.GameObject.Add<RichBitmapText>();
        target.SetHitInfo(new LogSkill.Target
        {
            target = target.Unit!, hits = [new(0, jewelsLost, 0, 0, 0, jewelsGained, 0, 0, false, false, false, 0, 0)], hitType = type, LosesBoosts = losesBoosts,
        });
        user.StartSkill(target, null, Prepare("one", "plain"));
        Step(0.4f);
        Assert.Equal([LocalizedText.Get("quest.POP_" + told, jewelsLost + jewelsGained)], scene.mPopups.SelectMany(static sign => sign.Popup.AllInChildren<RichBitmapText>()).Select(static text => text.Text));
    }

    [Fact]
    public void LostJewelsWaitUntilTheNumberOfLostHealthIsGone()
    {
        var scene = Stage();
        scene.mDamageTemplate = new GameObject("Number", typeof(RectTransform)).Add<DamagePopup>();
        var drawer = new GameObject("Templates");
        drawer.SetActive(false); // else the template would fade, too
        scene.mDamageTemplate.Transform.SetParent(drawer.Transform);
        target.SetHitInfo(new LogSkill.Target { target = target.Unit!, hits = [new(70, 6, 0, 0, 0, 0, 0, 0, false, false, false, 0, 0)] });
        user.StartSkill(target, null, Prepare("one", "plain"));
        var told = new List<int>();
        for (int i = 0; i < 100; i++)
        {
            Step(0.05f);
            int[] now = [.. scene.mPopups.Where(static sign => sign.Popup).Select(static sign => sign.Popup.Get<DamagePopup>()!.Value)];
            Assert.True(now.Length < 2);
            told.AddRange(now.Except(told));
        }
        Assert.Equal([70, 6], told);
    }

    [Fact]
    public void ACloseUpDoesNotPushWhomAnEarlierSkillHasPushed()
    {
        var scene = Stage();
        scene.mHeightMap = new(8, 8);
        target.SetHitInfo(new LogSkill.Target { target = target.Unit!, hits = [Hit(5)] });
        var goal = new Grid { x = 3 };
        target.KnockBackGrid = goal;
        user.StartSkill(target, null, Prepare("one", "plain"));
        Step(2);
        Assert.Equal(scene.CalcGridCenter(goal), target.Transform.Position);

        var stage = target.Transform.Position = new(20, 0, 20);
        user.StartSkill(target, null, Prepare("one", "plain", isCloseUp: true));
        Step(2);
        Assert.Equal(stage, target.Transform.Position);
    }

    [Fact]
    public void WithoutASequenceNothingBegins()
    {
        var skill = new SkillParam { iname = "none", motion = "none" };
        user.LoadSkillSequence(skill, null, false, false);
        user.StartSkill(target, null, skill);
        Assert.True(user.isIdle);
        Assert.False(user.IsStartSkill());
        Assert.Contains(Errors, static line => line.EndsWith("SkillSequence not loaded yet"));
    }

    public override void Dispose()
    {
        SkillSequence.UnloadAll();
        base.Dispose();
    }

    private static SceneBattle Stage()
    {
        var scene = new GameObject("Scene").Add<SceneBattle>();
        scene.InitTouchArea();
        return scene;
    }

    private static LogSkill.HitData Hit(int damage, bool avoids = false) => new(damage, 0, 0, 0, 0, 0, 0, 0, false, avoids, false, 0, 0);

    private void Use(string motion, string effect, params LogSkill.HitData[] hits)
    {
        var skill = Prepare(motion, effect, hits.Length);
        target.SetHitInfo(new LogSkill.Target { target = target.Unit!, hits = [.. hits] });
        user.StartSkill(target, null, skill);
    }

    private SkillParam Prepare(string motion, string effect, int hits = 1, SkillEffectTypes kind = SkillEffectTypes.Attack, bool isCloseUp = false)
    {
        var skill = new SkillParam { iname = motion, motion = motion, effect_type = kind, attack_type = AttackTypes.PhyAttack, ComboNum = hits };
        user.LoadSkillSequence(skill, null, false, isCloseUp);
        user.LoadSkillEffect(effect);
        Step(0.1f);
        Assert.True(user.IsFinishedLoadSkillEffect());
        return skill;
    }
}
