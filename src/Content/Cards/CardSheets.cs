using Content.Artifacts;
using Content.Units;
using static Content.Cards.CardParts;

namespace Content.Cards;

/// <summary>What is said about a card, and the windows that say more.</summary>
internal static class CardSheets
{
    public const string DescriptionPath = "UI/ConceptCardDescription", SkillPath = "UI/ConceptCardSkillDetail";
    private const string GroupSigns = "UI/ConceptCardGroups";

    /// <summary>The picture by itself. One that is put together from units gets them here.</summary>
    [Tree("UI/ConceptCardPicture")]
    public static GameObject Picture() => Illustration<ConceptCardDetailImage>("CardPicture", WindowSize.Large, 424).Tall(700).GameObject;

    /// <summary>A smaller one for the icon that was tapped, from where it can be enlarged.</summary>
    [Tree("UI/ConceptCardMaterialPicture")]
    public static GameObject TappedPicture()
    {
        var view = Illustration<ConceptCardEnhanceCardDetail>("MaterialPicture", WindowSize.Medium, 300);
        Ui.TapArea(view.Image).Named("Enlarge").Heard(view, "MATERIALPICTURE_ENLARGE").Link(view.Pins(), ConceptCardEnhanceCardDetail.PIN_OPEN_IN_IMAGE)
            .Opens(ConceptCardEnhanceCardDetail.PIN_OPEN_OUT_IMAGE, Picture).Link("Destroyed", view.Pins(), ConceptCardEnhanceCardDetail.PIN_CLOSE_IMAGE);
        return view.GameObject;
    }

    [Tree("UI/ConceptCardEquipDetail")]
    public static GameObject Detail() => Detail("CardDetail").GameObject;

    public static ConceptCardEquipDetail Detail(string name)
    {
        var detail = Ui.Dialog<ConceptCardEquipDetail>(name, WindowSize.Large);
        var title = Ui.Header(detail, "", exit: "Closed");
        var line = Ui.Line(detail, 24, Align.UpperLeft).Grow(1, 1);
        var left = Ui.Stack(line, 14).Size(width: 346);
        (detail.Face = Face(left, 330)).mCardNameText = title;
        detail.Face.mFlavorText = Ui.Text(left, "", TextLook.Secondary);
        var last = Ui.Line(left, 6);
        detail.mConceptCardNum = Figure(last, "You have");
        Ui.Space(last).Size(height: 0);
        Screens.Advice.Button(last, ExternalLinkButton.eDisplayType.ConceptCard, ButtonSize.Small);
        (detail.mConceptCardDescription, detail.mConceptCardDescriptionRoot) =
            (Ref.To<ConceptCardDescription>(DescriptionPath), Ui.Make<RectTransform>(Ui.Stack(line, 8).Share(), "Description").Grow(1, 1));
        return detail;
    }

    [Data(ConceptCardUnitImageSettings.ASSET_NAME)]
    private static ConceptCardUnitImageSettings Places() => new()
    {
        UnitImageSetting =
        [
            new() { Key = "elspeth", Offset = new(-0.06f, -0.14f), Scale = 0.7f }, new() { Key = "linya", Offset = new(0.38f, -0.14f), Scale = 0.7f },
            new() { Key = "pell", Offset = new(0.32f, -0.54f), Scale = 0.7f }, new() { Key = "renn", Offset = new(0.01f, -0.48f), Scale = 0.76f },
        ],
    };

    [Data(GroupSigns)]
    private static SpriteSheet Groups() => new() { Items = [new() { n = "CG_TOWNS", s = Skin.Of(Sign.Home) }, new() { n = "CG_WILDS", s = Skin.Of(Sign.Steps) }] };

    /// <param name="width">Of the picture; words stand beside it.</param>
    private static T Illustration<T>(string name, WindowSize size, float width) where T : ConceptCardDetailImage
    {
        var view = Ui.Dialog<T>(name, size);
        var title = Ui.Header(view, "", exit: "Closed");
        var line = Ui.Line(view, 28).Grow(1, 1);
        view.Face = Face(line, width);
        view.Image = view.Face.mIllustImage!;
        view.OverlayImageTemplate = Ui.Picture(view.Image).Place(Align.UpperLeft, 0, 0, width, width * 1.125f).Hidden();
        var words = Ui.Stack(line, 16).Share();
        (view.Face.mCardNameText, view.Face.mFlavorText) = (title, Ui.Text(words, "", TextLook.Title));
        view.Message = (view.MessageText = Ui.Text(words, "", TextLook.Heading).Colored(Skin.Cobalt)).GameObject;
        view.Face.mImageTextRoot = (view.Face.mImageText = Ui.Text(words, "", TextLook.Secondary)).GameObject;
        return view;
    }

    [Tree(DescriptionPath)]
    private static GameObject Description()
    {
        var sheet = new GameObject("Description", typeof(RectTransform)).Add<ColumnLayout>().Cover();
        var all = sheet.GameObject.Add<ConceptCardDescription>();
        sheet.Spacing = 8;
        all.Level = Level(sheet, all);
        var list = Ui.List(sheet, gap: 8);
        all.DecreaseEffectObject = (all.DecreaseEffectText = Ui.Text(list, "", TextLook.Strong).Colored(Skin.Iron)).GameObject;

        all.GetUnit = Ui.Row<ConceptCardDetailGetUnit>(list, 80);
        all.GetUnit.UnitObj = UnitParts.Face(all.GetUnit, 60).GameObject;
        all.GetUnit.UnitName = Ui.Text(all.GetUnit, "", TextLook.Name);
        Ui.Text(all.GetUnit, "comes with the first copy.", TextLook.Secondary).Grow();
        Ui.Icon(all.GetUnit, Sign.Eye).Colored(Skin.Slate);
        Ui.Press(all.GetUnit).Click(all.GetUnit.ShowDetail);

        all.SkinTemplate = Ui.Row<ConceptCardDetailSkin>(Ui.Stack(list, 8), 72);
        (all.SkinTemplate.mCardSkinIcon, all.SkinTemplate.mCardNextSkinDesc) = (Ui.Picture(all.SkinTemplate).Size(54, 54), Ui.Text(all.SkinTemplate));
        all.SkinTemplate.Hidden();

        all.Status = Ui.Stack(list, 6).GameObject.Add<ConceptCardDetailStatus>();
        var row = all.Status.mStatusBaseItem = Ui.Line(all.Status).GameObject.Add<ConceptCardDetailStatusItems>();
        (row.mGroupNameField, row.mStatusList) = (Ui.Text(row, "", TextLook.Strong).Size(width: 165), GearParts.Statuses(row, 2, 225));
        row.Hidden();

        all.AbilityTemplate = Skill(Ui.Stack(list, 8));
        all.m_ShowBaseToggle = Ui.Toggle(list, "Show what was replaced", isOn: true);
        all.AbilityDetailTemplate = all.Level.LeaderSkillPopup = Ref.To<GameObject>(SkillPath);
        all.LeaderSkillInfo = GrowthParts.Row(list, 72, 0, pressed: true).Named("Leader skill");
        all.LeaderSkillInfo.Button!.Click(all.OpenLeaderSkillDetail);
        Ui.Icon(all.LeaderSkillInfo, Sign.Crown, 28).Colored(Skin.Yolk).Transform.SiblingIndex = 0;
        all.LeaderSkillLock = Ui.Text(all.LeaderSkillInfo, "Once fully grown", TextLook.Secondary).Colored(Skin.Iron).GameObject;
        return sheet.GameObject;
    }

    private static ConceptCardDetailLevel Level(EngineObject sheet, ConceptCardDescription all)
    {
        var level = Ui.Panel(sheet, Plate.Dark, 14, 6).GameObject.Add<ConceptCardDetailLevel>();
        var first = Ui.Line(level, 8);
        var groups = Ui.Line(first, 4).Named("Groups").Shows(ParameterTypes.CONCEPTCARD_GROUPICON);
        Ui.Image<ImageSpriteSheet>(groups).Size(22, 22).Hidden().m_SpriteSheetPath = GroupSigns;
        all.GroupIconsParent = groups.GameObject;
        (level.mCardLvText, level.mCardLvCapText, level.PredictColor) = (Figure(first, "Level", TextLook.Title), Figure(first, "/"), Gain);
        var later = Ui.Line(first, 6);
        Ui.Icon(later, Sign.Next, 20).Colored(Gain);
        (level.mCardPredictLvArrow, level.mCardPredictLvText, level.mCardPredictLvCapText) = (later.GameObject, Ui.Text(later, "", TextLook.Title), Figure(later, "/"));
        (level.mCardLvSlider, level.mCardPredictLvSlider) = Gauges(first);
        level.mCardNextExpText = NextLevel(first);
        level.mAwakeCountIconsParent = Stars(first, 24).GameObject;
        all.OpenBonusButton = Ui.Button(first, "", size: ButtonSize.Small, icon: Sign.Eye).Named("Bonuses").Click(all.OnClickOpenBonusButton);

        var trust = Ui.Line(level, 8);
        level.mTrustList = trust.GameObject;
        level.mTrustUpAnimator = Ui.Icon(trust, Sign.Heart).Colored(Liking)
            .Plays(new MotionGraph().State("still", new MotionClip().Zoom(1, 1, 0)).State("up", new MotionClip().Zoom(2, 1, 0.5f))).Get<Animator>();
        (level.mCardTrustItemText, level.mCardTrustItemMaxText) = (Figure(trust, "Trust"), Figure(trust, "/"));
        Ui.Space(trust).Size(height: 0);
        (level.mCardTrustBonusText, level.mCardTrustBonusMaxText) = (Figure(trust, "Presents to come"), Figure(trust, "/"));
        level.mTrustMasterRewardBase = Present(trust, 42);

        var present = all.Trust = level.GameObject.Add<ConceptCardTrustWindow>();
        level.mTrustMasterRewardBase.Frame!.Named("Its present").GameObject.Add<VIDA_Button>().Heard(level, "CARD_PRESENT").Link(present.Pins(), ConceptCardTrustWindow.PIN_SHOW_DETAIL);
        level.mTrustMasterRewardBase.Frame!.RaycastTarget = true;
        present.Pins().Opens(ConceptCardTrustWindow.PIN_DETAIL_CONCEPT_CARD, Detail);
        var note = Ui.Value(level, ParameterTypes.ITEM_DESC, TextLook.Secondary, Align.MiddleRight);
        all.PresentNote = note.GameObject;
        present.Pins().Switches(ConceptCardTrustWindow.PIN_DETAIL_ITEM, note.Hidden(), true).Link(level.Node<FlowNode_UpdateParameter>(n => n.Target = note.GameObject), "Update");
        present.Pins().Link(ConceptCardTrustWindow.PIN_DETAIL_ITEM, level.Node<FlowNode_Delay>(static n => n.Timer = 4), "Start").Switches("Finished", note, false);
        level.Local("PLAY_SE_GETEXP").Link(level.Node<FlowNode_PlaySE>(static n => n.cueID = "SE_0507"));
        return level;
    }

    private static ConceptCardDetailAbility Skill(EngineObject list)
    {
        var item = Ui.Panel(list, Plate.Row, 12, 6).Named("Skill").GameObject.Add<ConceptCardDetailAbility>();
        var head = Ui.Line(item, 8);
        item.mDerived = Ui.Icon(head, Sign.Next, 20).Colored(Skin.Copper).GameObject;
        (item.mCardSkillNameObject, item.mCardAbilityNameObject) = (Ui.Icon(head, Sign.Party).GameObject, Ui.Icon(head, Sign.Spark).GameObject);
        (item.mName, item.mLock) = (Ui.Text(head, "", TextLook.Heading).Grow(), Ui.Icon(head, Sign.Lock).GameObject);
        item.mDecreaseEffectObject = (item.mDecreaseEffectText = Ui.Text(head, "", TextLook.Small).Colored(Skin.Iron)).GameObject;
        (item.mCardAbilityDescription, item.mCardSkillStatusList) = (Ui.Text(item, "", TextLook.Secondary), GearParts.Statuses(item, 2, 300));
        Ui.Press(item).Click(item.OnClickDetail);
        return item.Hidden();
    }

    [Tree(SkillPath)]
    private static GameObject SkillDetail()
    {
        var window = Ui.Dialog<ConceptCardAbilityDetail>("CardSkill", WindowSize.Medium);
        (window.mAbilityName, window.mDescriptionText) = (Ui.Header(window, "", "CARDSKILL_CLOSE"), Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter).Grow(1, 1));
        window.Event("CARDSKILL_CLOSE").Removes("Triggered", window);
        return window.GameObject;
    }

    [Tree(ConceptCardDescription.BonusWindowPath)]
    private static GameObject Bonuses()
    {
        const float Between = 16;
        var window = Ui.Dialog<ConceptCardBonusWindow>("CardBonuses", WindowSize.Large);
        Ui.Header(window, "What it grows into", "CARDBONUSES_CLOSE");
        window.Event("CARDBONUSES_CLOSE").Removes("Triggered", window);
        var list = Ui.List(window, gap: 8);
        var step = window.mAwakeBonusTemplate = Steps<ConceptCardBonusContentAwake>("With each awakening", Between);
        step.mProgressLine = Ui.Image<ImageArray>(step, Skin.Of(Emblem.Pip)).Place(Align.LowerLeft, 66, -Between, Between, Between);
        step.mProgressLine.Images = [Skin.Of(Emblem.Pip), Skin.Of(Emblem.Pip_Empty)];
        var last = window.mLvMaxBonusTemplate = Steps<ConceptCardBonusContentLvMax>("At the highest level", 6);
        var values = last.mParamStatusList.Transform.Parent!;
        (last.mBonusStatusList, last.mDescription) = (Values(values), Ui.Text(values, "", TextLook.Secondary).Hidden());
        return window.GameObject;

        T Steps<T>(string title, float gap) where T : ConceptCardBonusContent
        {
            Ui.Text(list, title, TextLook.Heading);
            var row = Ui.Row<T>(Ui.Stack(list, gap), 58);
            (row.mStars, row.mName) = (Stars(row, 24).GameObject, Ui.Text(row, "", TextLook.Heading).Size(width: 260));
            row.mParamStatusList = Values(Ui.Stack(row, 0));
            row.mReached = Ui.Icon(row, Sign.Check).Colored(Skin.Copper).GameObject;
            return row.Hidden();
        }

        static StatusList Values(EngineObject column)
        {
            var values = GearParts.Statuses(column, 1, 300);
            values.ListItem!.Bonus!.Hidden();
            values.ListItem.Bonus = null;
            return values;
        }
    }
}
