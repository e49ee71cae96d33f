using Content.Artifacts;
using Content.Summons;
using Content.Units;
using static Content.Cards.CardParts;
using static VIDA.ConceptCardEffectRoutine;

namespace Content.Cards;

/// <summary>A card in the light, after it has grown. A tap anywhere goes on.</summary>
internal static class CardShows
{
    public const string GetUnitPath = "UI/ConceptCardGetUnit";

    [Tree(LevelupPath)]
    private static GameObject LevelUp()
    {
        var (show, words) = Show<RectTransform>("CardLevelUp", "Level up!", "SE_0012");
        var icon = words.GameObject.Add<ConceptCardIcon>();
        icon.mLevelText = Figure(Ui.Line(words), "Level", TextLook.KeyNumber);
        return Passing(show);
    }

    [Tree(AwakePath)]
    private static GameObject Awakened()
    {
        var (show, words) = Show<RectTransform>("CardAwakened", "Awakened!", "SE_0012");
        Stars(words, 64).Shows(ParameterTypes.CONCEPTCARD_AWAKESTAR);
        return Passing(show);
    }

    [Tree(TrustMasterPath)]
    private static GameObject Trusted()
    {
        var (show, words) = Show<RectTransform>("CardTrusted", "Full trust!", "SE_0013");
        Ui.Text(words, "It has something for you.", TextLook.Name);
        return Passing(show);
    }

    [Tree(TrustMasterRewardPath)]
    private static GameObject Presents()
    {
        var (show, words) = Show<ConceptCardTrustMasterReward>("CardPresent", "A present", "SE_0504");
        show.mItemlist = Present(Ui.Stack(words, 6), 64).Hidden();
        Ui.Text(words, "It waits in your letterbox.", TextLook.Heading);
        var about = show.mArtifactDetail = Ui.Panel(words, Plate.Card, 18, 8).GameObject.Add<ConceptCardArtifactDetail>().Hidden();
        var line = Ui.Line(about, 8);
        about.ArtifactStatus = GearParts.Statuses(line, 2, 170);
        about.GameObject.Add<SimpleArtifactIcon>().HaveNum = Ui.Text(line, "", TextLook.Secondary);
        Ui.Button(line, "Details", size: ButtonSize.Small).Named("Details").Click(about.ShowDetail);
        about.AbilityListItem = ArtifactParts.Ability(about);
        about.AbilityListItem.Amount!.Size = 16;
        Passing(show);

        // Over what takes the tap that goes on, so that the button can be pressed.
        words.Transform.SiblingIndex = words.Transform.Parent!.ChildCount - 1;
        return show.GameObject;
    }

    [Tree(PowerUpPath)]
    private static GameObject PowerUp() => Pages<ConceptCardSkillPowerUp>("CardPowerUp", "Its skill grew", out _).GameObject;

    [Tree(MaxPowerUpPath)]
    private static GameObject MaxPowerUp()
    {
        var show = Pages<ConceptCardMaxPowerUp>("CardRipe", "Fully grown!", out var words);
        var abilities = show.abilityPowerUpResult = Ui.Stack(words, 8).GameObject.Add<AbilityPowerUpResult>();
        abilities.contentBase = GrowthParts.Row<AbilityPowerUpResultContent>(abilities).Hidden();
        return show.GameObject;
    }

    [Tree(GetUnitPath)]
    private static GameObject GetUnit()
    {
        const float turned = 1;
        var (show, words) = Show<ConceptCardGetUnit>("CardGuest", "Look who is coming!", "SE_0013");
        show.m_ConceptCardAnimator = show.InChildren<ConceptCardFace>(inactive: true)!.Plays(ByRarity("hidden", new MotionClip().Zoom(0, 0, 0), ConceptCardGetUnit.CardState, Turned)
            .Knows("hidden", "shard", "item", "ccard", "reset")).Get<Animator>();

        var guest = Ui.Stack(Ui.Make<RectTransform>(words, "Place").Size(580, 520), 18).Cover();
        guest.GameObject.Add<CanvasGroup>();
        var figure = Ui.Make<RectTransform>(guest, "Figure").Size(320, 360);
        (show.m_UnitBlurImage, show.m_UnitImage) = (Ui.Picture(figure).Named("Ahead").Cover(), Ui.Picture(figure).Named("Picture").Cover());
        (show.m_UnitStars, show.m_UnitTextDescription) = (Ui.Pips(guest, 30), Ui.Text(guest, "", TextLook.Name));
        show.m_UnitAnimator = guest.Plays(ByRarity("away", new MotionClip().Fade(0, 0, 0), "out", SteppedOut)).Get<Animator>();

        // Nobody taps the guest away unseen.
        var tap = Tap(show);
        var onward = show.InChildren<VIDA_Button>(inactive: true)!.Hidden();
        tap.Removes("Triggered", show);
        show.Node<FlowNode_Startup>().Link(show.Node<FlowNode_Delay>(static n => n.Timer = turned), "Start").Switches("Finished", guest.Hidden(), true)
            .Link(show.Pins(), ConceptCardGetUnit.PIN_IN_UNIT_RARITY).Switches(ConceptCardGetUnit.PIN_OUT_UNIT_RARITY, onward, true)
            .Link(show.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_1027"));
        return show.GameObject;
    }

    /// <summary>A state for each value of "rariry", from 1, that follows the first.</summary>
    private static MotionGraph ByRarity(string first, MotionClip before, string state, Func<int, MotionClip> clip)
    {
        var motion = new MotionGraph().State(first, before);
        for (int rarity = 1; rarity <= 6; rarity++) motion.State(state + rarity, clip(rarity)).Go(state + rarity, "rariry", rarity, from: first);
        return motion;
    }

    /// <summary>Common cards only tilt; the rarest whirl round and land with a bounce.</summary>
    private static MotionClip Turned(int rarity)
    {
        float seconds = 0.3f + 0.1f * rarity;
        return new MotionClip().Zoom(0.5f, 1, seconds, rarity > 3 ? Ease.Pop : Ease.Out).Turn(rarity > 3 ? -14 - 360 * (rarity - 3) : -14, 3, seconds, Ease.Out);
    }

    private static MotionClip SteppedOut(int rarity)
    {
        float seconds = 0.4f + 0.1f * rarity;
        return new MotionClip().Fade(0, 1, 0.2f).Move(new(-420, 0), default, seconds, path: "Figure/Picture").Zoom(0.3f, 1, seconds, rarity > 3 ? Ease.Pop : Ease.Out, "Figure/Picture")
            .Recolor(Color.White with { A = 0.5f }, Color.White with { A = 0 }, seconds + 0.3f, path: "Figure/Ahead").Zoom(0.6f, 1.2f + 0.15f * rarity, seconds + 0.3f, path: "Figure/Ahead");
    }

    private static T Pages<T>(string name, string title, out ColumnLayout words) where T : ConceptCardSkillPowerUp
    {
        (var show, words) = Show<T>(name, title, "SE_0014");
        var result = show.skillPowerUpResult = Ui.Stack(words, 8).GameObject.Add<SkillPowerUpResult>();
        var content = result.contentBase = Ui.Panel(result, Plate.Card, 18, 6).GameObject.Add<SkillPowerUpResultContent>();
        content.skillNameText = Ui.Text(content, "", TextLook.Name);
        var line = content.statusBase = Ui.Line(Ui.Stack(content, 4)).GameObject.Add<SkillPowerUpResultContentStatus>();
        (line.paramNameText, line.prevParamText) = (Ui.Text(line).Grow(), Ui.Text(line, "", TextLook.Number));
        Ui.Icon(line, Sign.Next, 18);
        (line.resultParamText, line.resultAddedParamText) = (Ui.Text(line, "", TextLook.Name), Ui.Text(line, "", TextLook.Number).Colored(Skin.Copper));
        line.Hidden();
        content.Hidden();
        Tap(show).Link(show.Pins(), ConceptCardSkillPowerUp.PIN_PAGE_NEXT).Removes(ConceptCardSkillPowerUp.PIN_FINISHED, show);
        show.Pins().Removes(ConceptCardSkillPowerUp.PIN_NO_CONTENTS, show);
        return show;
    }

    private static (T Show, ColumnLayout Words) Show<T>(string name, string title, string sound) where T : Component
    {
        var top = Ui.MakeRect(name);
        Ui.Stretch(top);
        Ground.SetDark(top, true);
        Ui.Image(top, Skin.Ink).Cover();
        Ui.Image(top, Ref.To<Sprite>("Kiln/rays")).Place(Align.MiddleCenter, -290, 0, 1000, 1000).Colored(Skin.Yolk with { A = 0.6f })
            .Plays(Motions.Turning());
        Face(top, 360).Place(Align.MiddleCenter, -290, 0, 376, 526).Plays(new MotionGraph().State("shown", new MotionClip().Zoom(0.5f, 1, 0.35f).Turn(-14, 3, 0.35f, Ease.Out)));
        var words = Ui.Stack(top, 18).Place(Align.MiddleCenter, 300, 0, 580, 640);
        Ui.Text(words, title, TextLook.KeyNumber).Colored(Skin.Yolk);
        top.Node<FlowNode_Startup>().Link(top.Node<FlowNode_PlaySE>(n => n.cueID = sound));
        return (top as T ?? top.GameObject.Add<T>(), words);
    }

    private static FlowNode_ButtonEvent Tap(Component show) => Ui.TapArea(show).Named("Onward").GoesBack().Heard(show, show.GameObject.Name.ToUpperInvariant() + "_TAP");

    private static GameObject Passing(Component show)
    {
        Tap(show).Removes("Triggered", show);
        return show.GameObject;
    }
}
