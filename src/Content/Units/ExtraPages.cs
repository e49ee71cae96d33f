/*
 * Builds a unit's pages for automatic battles, the heirloom and clothes, the window that restores
 * the heirloom, and the two windows that show the figure. Tagged methods build one page or window
 * each and return its root object. The page about automatic battles and its popup both get their
 * contents from Switches, and both figure windows start from the generic Viewer, which gives back
 * a side column for the caller to fill. Choosable and Garment make the hidden rows that the lists
 * copy. Many steps depend on the order in which children are added, since that order is also their
 * order on screen.
 */
using Content.Kit;
using static Content.Kit.GrowthParts;

namespace Content.Units;

/// <summary>The pages for fighting by oneself, for the heirloom and for clothes; and the closer look at a figure.</summary>
internal static class ExtraPages
{
    /// <summary>
    /// Height of the point the figure turns about, above its feet, in the units of the previewed
    /// scene. It is used once upwards and once downwards, and the two must cancel out.
    /// </summary>
    private const float FaceHeight = 1;

    /// <summary>
    /// Puts the tabs for the kinds of battle above the shared contents; they have to be made before
    /// Switches runs in order to stand on top.
    /// </summary>
    [Tree(UnitEnhanceV3.PATH_INVALID_SKILL_WINDOW)]
    private static GameObject AutoPage()
    {
        var page = UnitPages.Page<AutoInvalidSkillEditWindow>();
        page.Kinds = Ui.Tabs(page, "Quests", "Arena", "Guild war", "Defence");
        // A tab's place is cast straight to EInvalidSkillApplyType, so the order of the names
        // above must follow the values of that enum. The third tab, "Guild war", has index 2: it
        // is heard as AUTO_KIND_2 and sets the type with value 2.
        foreach (var (kind, tab) in page.Kinds.Index())
        {
            var choice = page.Node<FlowNode_SetInvalidSkillApplyType>(n => n.InvalidSkillApplyType = (EInvalidSkillApplyType)kind);
            // Pressing a tab first sets the type and then, on success, initializes the page again
            // so that it reads the settings of the new kind.
            tab.Heard(page, $"AUTO_KIND_{kind}").Link(choice, "SetApplyType").Link("Success", page.Pins(), AutoInvalidSkillEditWindow.INPUT_INITIALIZE);
        }
        return Switches(page).GameObject;
    }

    /// <summary>
    /// The same contents as AutoPage in a popup. It has no tabs for the kind of battle; the kind is
    /// worked out at the start instead.
    /// </summary>
    [Tree(AutoInvalidSkillEditWindowTooltipVersion.PATH_INVALID_SKILL_WINDOW)]
    private static GameObject AutoWindow()
    {
        var popup = Popup<AutoInvalidSkillEditWindowTooltipVersion>("Automatic battles", out var window, 880);
        window.KeepsHeight();
        popup.Page = Switches(Ui.Stack(window, 8).Grow(1, 1).GameObject.Add<AutoInvalidSkillEditWindow>(), showsJobs: true);
        // On start the node looks at the party editor to find the kind of battle, and only its
        // success reaches the window's pins.
        popup.Node<FlowNode_Startup>().Link(popup.Node<FlowNode_SetInvalidSkillApplyType>(), "CheckPartyEditor").Link("Success", popup.Pins());
        return popup.GameObject;
    }

    /// <param name="showsJobs">Nothing else around it does.</param>
    private static AutoInvalidSkillEditWindow Switches(AutoInvalidSkillEditWindow page, bool showsJobs = false)
    {
        var settings = Ui.Stack(page, 8).Grow(1, 1);
        page.Settings = settings.GameObject;
        page.EnableSwitch = Ui.Toggle(Ui.Panel(settings, Plate.Inset, 12), "In automatic battles, use only the ticked skills").Named("Only ticked");
        page.ArenaNote = Ui.Text(settings, "sys.UE_AUTO_ARENA", TextLook.Secondary).Hidden().GameObject;
        // The tabs and the list go into "lists": the whole width by default, or the wider right
        // column when the jobs stand on the left.
        var lists = settings;
        if (showsJobs)
        {
            var columns = Ui.Columns(settings, 3, 7);
            // The job template is set in this branch alone; without showsJobs the field is left as
            // it was.
            page.mTabLeftTemplete = Choosable(Row(columns[0], 62, 34));
            lists = columns[1];
        }

        // What is the job's own stands first.
        var tabs = Ui.Tabs(lists, "sys.UE_AUTO_OWN", "sys.UE_AUTO_SHARED", "Worn", "Others");
        // The array keeps another order than the screen: index 0 is the shared tab, which stands
        // second, and index 1 is the job's own, which stands first. Code that reads AbilityTabs
        // goes by the array's order.
        page.AbilityTabs = [tabs[1], tabs[0], tabs[2], tabs[3]];
        // Keeps tab names on one line and shrinks them between sizes 18 and 13 to fit. Inactive
        // labels are included, so that those shown only in another state of the tab look the same.
        foreach (var label in tabs.SelectMany(static tab => tab.AllInChildren<Label>(inactive: true))) (label.Wrap, label.BestFit, label.MinSize, label.MaxSize) = (false, true, 13, 18);
        var list = page.mContentController = Ui.List(lists, gap: 8);
        page.NoSkills = Ui.Text(list.ViewArea!, "The unit has still to learn this job.", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;
        // A group on the list lets the page fade or block all the rows together.
        page.mSkillListRoot = list.GameObject.Add<CanvasGroup>();
        var row = Row(list, 68, 44);
        var skill = page.mSkillListTemplete = row.GameObject.Add<InvalidSkillContentNode>();
        (skill.Row, skill.mSkillOnToggle) = (row, Ui.Toggle(row, "", isOn: true));
        // The toggle is made last but belongs in front of the picture, so its holder is moved to
        // the first place.
        skill.mSkillOnToggle.Transform.Parent!.Size(width: 40).SiblingIndex = 0;
        skill.mLockIcon = Ui.Icon(row, Sign.Lock, 26).Colored(Skin.Slate).GameObject;
        skill.mDetailBtn = Ui.Button(row, "", size: ButtonSize.Small, icon: Sign.Eye).Named("Look").Size(44, 40);
        // This half-transparent panel dims the row of a skill that cannot be changed. It is moved
        // to the first place so that it lies behind the words and controls. That must come after
        // the toggle was moved there, or the toggle would end up beneath the mask.
        skill.mMask = Ui.Panel(row, Plate.Inset, 0).Cover().GameObject;
        skill.mMask.Add<CanvasGroup>().Alpha = 0.5f;
        skill.mMask.Transform.SiblingIndex = 0;
        row.Hidden();

        var (get, set) = (page.Node<FlowNode_ReqAutoInvalidSkillGet>(), page.Node<FlowNode_ReqAutoInvalidSkillSet>());
        // Reading and writing each go out by one pin of the page and return by a callback pin of
        // their own.
        page.Pins().Dressed(AutoInvalidSkillEditWindow.OUTPUT_INVALID_SKILL_GET, get, "Request").Link("Success", page.Pins(), AutoInvalidSkillEditWindow.INPUT_GET_REQUEST_CALLBACK);
        page.Pins().Link(AutoInvalidSkillEditWindow.OUTPUT_INVALID_SKILL_SET, set).Link("Success", page.Pins(), AutoInvalidSkillEditWindow.INPUT_SET_REQUEST_CALLBACK);

        // After a refusal the page shows again what holds.
        set.Link(set.OnBackPinIndex, page.Pins(), AutoInvalidSkillEditWindow.INPUT_SET_REQUEST_CALLBACK);
        // The back output has two links: the callback, which a success reaches too, and then the
        // input that starts the page afresh.
        set.Link(set.OnBackPinIndex, page.Pins(), AutoInvalidSkillEditWindow.INPUT_INITIALIZE);
        return page;
    }

    /// <summary>
    /// Shows the heirloom at the top, then its values, what it teaches, and the button to restore
    /// it.
    /// </summary>
    [Tree(UnitEnhanceV3.PATH_TRUTH_EQUIPMENT_WINDOW)]
    private static GameObject HeirloomPage()
    {
        var page = UnitPages.Page<TruthEquipmentWindow>();
        var head = Row(page, 124, 100);
        // The head is an ordinary row with the chosen look and larger words; the icon component
        // below reuses its picture, title and detail instead of making its own.
        head.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        (head.Title!.Size, head.Detail!.Size) = (30, 18);
        var icon = page.m_TruthEquipmentIcon = head.GameObject.Add<TruthEquipmentIcon>();
        (icon.m_ImgIcon, icon.m_TxtName, icon.m_TxtLv) = (head.Icon!, head.Title, head.Detail);
        page.m_StatusTemplate = StatusLine(Grid(page, 2, new(295, 38)));
        Ui.Text(page, "It teaches", TextLook.Strong);
        var list = Ui.List(page, gap: 8);
        var row = Row(list, pressed: true).Hidden();
        // The list component goes on the list and the item component on the hidden row, and the
        // row becomes the list's template.
        var lesson = (page.m_AbilityList = list.GameObject.Add<TruthEquipmentAbilityList>()).m_ListItemTemplate = row.GameObject.Add<TruthEquipmentAbilityListItem>();
        (lesson.Row, lesson.m_LockObject) = (row, Ui.Icon(row, Sign.Lock).Colored(Skin.Slate).GameObject);
        page.m_EnhanceButton = UnitPages.Onward(Ui.Line(page, 0, Align.MiddleRight), "Restore").WhyNot("It has to be found first, or is restored already.");
        page.m_Badge = Ui.Grows(page.m_EnhanceButton);

        // The button only asks the page to open the confirmation. The request starts later, when
        // the page sends PIN_OUT_LVUP_START.
        page.m_EnhanceButton.Heard(page, "HEIRLOOM").Link(page.Pins(), TruthEquipmentWindow.PIN_IN_LVUP_OPEN);
        // The page keeps the request node in a field as well, so that it can reach it directly and
        // not just through the pins.
        var request = page.m_LvupRequestNode = page.Node<FlowNode_ReqTruthEquipmentLvup>();
        page.Pins().Link(TruthEquipmentWindow.PIN_OUT_LVUP_START, request).Link("Success", page.Pins(), TruthEquipmentWindow.PIN_IN_LVUP_SUCCESS);
        return page.GameObject;
    }

    /// <summary>
    /// Lets the player pick a level with the slider and see the materials and the gold it takes.
    /// </summary>
    [Tree(TruthEquipmentWindow.PREFAB_PATH_CONFIRM_WINDOW)]
    private static GameObject HeirloomWindow()
    {
        var up = Popup<TruthEquipmentLvupWindow2>("Restore the heirloom", out var window, 760);
        var head = Ui.Line(window);
        (up.SelectLevelText, up.LevelSlider) = (Ui.Text(head, "", TextLook.Title).Grow(), Count(head, 400));
        up.m_ListItemTemplate = Row(Ui.List(window, gap: 8), 68, 48, isItem: true).Hidden();
        var footer = Ui.Footer(window);
        // The price has a line of its own, so that it can be hidden as a whole when no gold is
        // needed.
        var price = Ui.Line(footer, 8);
        (up.m_NeedZennyObj, up.m_Zenny) = (price.GameObject, Price(price));
        (up.m_CautionZenny, up.m_CautionItem) = (Caution("sys.GOLD_NOT_ENOUGH"), Caution("sys.ITEM_NOT_ENOUGH"));
        (up.EnoughColor, up.ShortColor) = (Skin.Copper, Skin.Iron);
        Ui.Space(footer);
        up.m_LvupButton = UnitPages.Onward(footer, "Restore").Named("Go ahead").WhyNot("Something that it takes is still missing.");
        return up.GameObject;

        // Makes one of the two warnings in the footer and returns its object, so that each can be
        // switched by itself.
        GameObject Caution(string text) => Ui.Text(footer, text, TextLook.Secondary).Colored(Skin.Iron).GameObject;
    }

    [Tree(UnitEnhanceV3.PATH_SKIN_SELECT_WINDOW)]
    private static GameObject ClothesPage()
    {
        var page = UnitPages.Page<UnitSkinSelectWindow>();
        page.ListItemTemplate = Garment(page, 150, new(112, 126));
        var buttons = Ui.Line(page, 10, Align.MiddleRight);
        page.RemoveButton = Ui.Button(buttons, "Off in this job");
        page.DecideButton = UnitPages.Onward(buttons, "Keep on").WhyNot("These are worn already, or not found yet.");
        return page.GameObject;
    }

    /// <summary>
    /// Makes a list on the page and returns the hidden row in it that copies are made from. The
    /// height should leave room around the picture: 150 against 126 on the page, 100 against 82 in
    /// the viewer.
    /// </summary>
    private static GrowthRow Garment(Component page, float height, Vector2 picture)
    {
        var row = Choosable(Row(Ui.List(page, gap: 8), height, picture.X));
        // Row takes a single number for its picture, here the width, so the true width and height
        // are set afterwards.
        row.Icon!.Size(picture.X, picture.Y);
        return row;
    }

    /// <summary>
    /// Adds voices and clothes to the common viewer. Both start hidden, while the jobs are shown.
    /// </summary>
    [Tree(UnitEnhanceV3.PREFAB_PATH_MODEL_VIEWER)]
    private static GameObject Viewer()
    {
        var viewer = Viewer<UnitModelViewer>("A closer look", out var side);
        viewer.m_TabPlayBackVoiceWindow = Home.Company.Voices(side).Plays(Motions.Appearing()).Hidden();
        // The generic Viewer has already put the jobs at 0 and the hint and a button after them.
        // Placing voices at 1 and clothes at 2 keeps the three panels together at the top, so that
        // each opens in the same area.
        viewer.m_TabPlayBackVoiceWindow.Transform.SiblingIndex = 1;
        var clothes = viewer.m_TabSkinSelectWindow = Ui.Stack(side, 8).Grow(1, 1).GameObject.Add<UnitSkinSelectWindow>().Plays(Motions.Appearing()).Hidden();
        clothes.Transform.SiblingIndex = 2;
        clothes.ListItemTemplate = Garment(clothes, 100, new(72, 82));
        clothes.DecideButton = Ui.Button(clothes, "Keep on", ButtonKind.Yolk).Grow().WhyNot("These are worn already, or not found yet.");
        viewer.VoiceButton = Ui.Button(side, "Voice", icon: Sign.Chat).Grow();
        viewer.VoiceUnlock = Ui.Icon(viewer.VoiceButton, Sign.Lock, 22).Colored(Skin.Slate).GameObject;
        viewer.SkinButton = Ui.Button(side, "Other clothes", icon: Sign.Swap).Grow();
        Friends.Sharing.TellOthers(side, eTwitterMessageId.UnitDetail);
        return viewer.GameObject;
    }

    /// <summary>
    /// The tall form of the viewer, with a line for changing the wearer and a download before the
    /// clothes can be shown.
    /// </summary>
    [Tree(UnitSkinPreview.PATH)]
    private static GameObject TryingOn()
    {
        var viewer = Viewer<UnitSkinPreview>("Trying on", out var side, isTall: true);
        viewer.m_TabMainMenu.Transform.Hidden(); // one looks at the clothes, not at jobs
        var line = Ui.Line(side, 8).Named("Wearer");
        // The line was added after everything the viewer holds in this column, so it is moved to
        // the top.
        line.Transform.SiblingIndex = 0;
        viewer.prevButton = Ui.Button(line, "", size: ButtonSize.Small, icon: Sign.Back).Named("Previous").Size(48, 40);
        viewer.WearerText = Ui.Text(line, "", TextLook.Strong, Align.MiddleCenter).Grow();
        viewer.nextButton = Ui.Button(line, "", size: ButtonSize.Small, icon: Sign.Next).Named("Next").Size(48, 40);
        viewer.Node<FlowNode_Startup>().Link(viewer.Pins(), UnitSkinPreview.PIN_SETUP);
        // With AutoRetry off, a failed download goes out at "Error" and the window can abort its
        // setup. The setup sends PIN_DOWNLOAD_ASSET when it needs files and goes on at
        // PIN_RESUME_SETUP.
        var download = viewer.Node<FlowNode_DownloadAssets>(static n => n.AutoRetry = false);
        viewer.Pins().Link(UnitSkinPreview.PIN_DOWNLOAD_ASSET, download, "Download");
        download.Link("Download complete", viewer.Pins(), UnitSkinPreview.PIN_RESUME_SETUP);
        download.Link("Error", viewer.Pins(), UnitSkinPreview.PIN_ABORT_SETUP);
        return viewer.GameObject;
    }

    /// <param name="side">What there is to do. It stands beside the figure, or below it if the window is tall.</param>
    private static T Viewer<T>(string title, out ColumnLayout side, bool isTall = false) where T : UnitModelViewer, new()
    {
        var viewer = Popup<T>(title, out var window, isTall ? 640 : 1100);
        window.Tall(680);
        // A tall window is narrow and stacks two blocks; otherwise there are two columns at 3 to
        // 2. Either way the first holds the figure and the second becomes "side".
        var columns = isTall ? [Ui.Stack(window).Grow(1, 1), Ui.Stack(window, 14)] : Ui.Columns(window, 3, 2);
        side = columns[1];
        var floor = Ui.Panel(columns[0], Plate.Inset, 0).Grow(1, 1);
        // The touch area is added before the preview because it supplies the ID for the preview's
        // camera, and below also the ID of the point to turn about.
        var touches = floor.GameObject.Add<TouchControlArea>();
        viewer.Stage = Ui.Preview(floor, cameraId: touches.CameraObjID);

        touches.ResetButton = Ui.Button(floor, "", size: ButtonSize.Small, icon: Sign.Auto).Named("Look from the front").Place(Align.UpperRight, -10, -10, 46, 42);

        // It turns about the height of the face, which is where the camera goes.
        var neck = new GameObject("Neck").Transform.Id(touches.TargetObjID);
        // The neck takes the figure's place under its parent at height 1, together with its
        // rotation, and the figure then hangs from the neck at -1 without a rotation of its own.
        // The feet are back at 0 and the figure faces as before, but turning the neck now turns it
        // about the face. The rotation has to be copied before the figure's own is cleared.
        neck.SetParent(viewer.Stage.Place!.Parent, keepWorld: false);
        (neck.LocalPosition, neck.LocalRotation) = (new(0, FaceHeight, 0), viewer.Stage.Place.LocalRotation);
        viewer.Stage.Place.SetParent(neck, keepWorld: false);
        (viewer.Stage.Place.LocalPosition, viewer.Stage.Place.LocalRotation) = (new(0, -FaceHeight, 0), Quaternion.Identity);
        var jobs = Ui.Stack(side, 8).Grow(1, 1).Plays(Motions.Appearing());
        jobs.ChildAlign = Align.UpperLeft;
        (viewer.m_TabMainMenu, viewer.JobTemplate) = (jobs.GameObject, Choosable(Row(jobs)));
        viewer.JobTemplate.Detail!.Hidden();
        Ui.Text(side, "Drag to turn. The wheel brings the figure nearer.", TextLook.Secondary, isTall ? Align.MiddleCenter : Align.MiddleLeft);
        viewer.ReactionButton = Ui.Button(side, "Strike a pose", ButtonKind.Cobalt).Grow();
        return viewer;
    }

    /// <summary>
    /// Gives a row its mark for being chosen and makes it pressable, then hides it to serve as a
    /// template.
    /// </summary>
    private static GrowthRow Choosable(GrowthRow row)
    {
        (row.Mark, row.Button) = (Chosen(row), Ui.Press(row));
        return row.Hidden();
    }
}
