/*
 * Builds the windows for a unit's doors: unlocking them, looking them over, opening and raising
 * one, using a key, and the shows that follow. A method tagged with Tree builds the window for the
 * path in its tag and returns the root object, after putting controls, hidden templates and pins
 * into the fields of the window's component. Requests run in a loop: an output pin of the window
 * starts a request node, and the node's success pin leads back to an input pin of the window.
 * Picture, Marks, Values and Condition are shared by several of these windows, so a change to one
 * of them shows in more than one place.
 */
using Content.Kit;
using static Content.Kit.GrowthParts;

namespace Content.Units;

/// <summary>The doors of a unit: all seven, the way through the first, and what lies behind them.</summary>
internal static class DoorWindows
{
    /// <summary>
    /// Marks makes this many marks in a row and numbers them from 1, so the last one carries level
    /// 5.
    /// </summary>
    private const int Levels = 5;

    /// <summary>
    /// The order counts: a name's place here becomes its place in ImageArray.Images, so "oven" is
    /// image 1. Each name needs two sprites under Doors, one plain and one ending in "_open".
    /// </summary>
    private static readonly string[] Pictures = ["garden", "oven", "bedroom", "stage", "pantry", "strongroom", "trapdoor"];

    /// <summary>
    /// Fills the left column only. The right one is still empty when LimitWindows.Takes receives
    /// both columns, and what that call returns is the finished window.
    /// </summary>
    [Tree(UnitEnhanceV3.PREFAB_PATH_UNLOCK_TOBIRA_WINDOW)]
    private static GameObject Unlock()
    {
        var unlock = Popup<UnitUnlockTobiraWindow>("The front door", out var window, 1060);
        var columns = Ui.Columns(window, 3, 2);
        Ui.Text(columns[0], "Behind it are seven more.", TextLook.Heading);
        // The condition line gets a stack of its own, so that copies of it gather below the
        // heading and disturb nothing else in the column.
        unlock.ConditionTemplate = Condition(Ui.Stack(columns[0], 4));
        // The window's unlock pin starts the request, and the request's success comes back to the
        // window at PIN_IN_UNLOCKED.
        var request = unlock.Node<FlowNode_ReqTobiraUnlock>();
        unlock.Pins().Link(UnitUnlockTobiraWindow.PIN_OUT_UNLOCK, request)
            .Link(FlowNode_ReqTobiraUnlock.PIN_OUT_UNLOCKED, unlock.Pins(), UnitUnlockTobiraWindow.PIN_IN_UNLOCKED);
        return LimitWindows.Takes(unlock, window, columns, "Open", RestorePoints.UnlockTobira);
    }

    /// <summary>
    /// Lays out the doors on the left, the chosen door on the right and the buttons below, then
    /// ties three requests to the window. About builds the right side but leaves its two main
    /// buttons and their highlights to this method, because those stand in the footer.
    /// </summary>
    [Tree(UnitManagementWindow.PATH_TOBIRA_INVENTORY_WINDOW)]
    private static GameObject Doors()
    {
        var doors = Popup<UnitTobiraInventory>("Doors", out var window, 1180);
        var columns = Ui.Columns(window, 600, 500);
        // Four cells of 142 with three gaps of 10 take 598, which just fits the 600 given to the
        // left column; seven doors then fill a row of four and a row of three. Door lays its parts
        // out for this same cell size, so change both together.
        doors.TobiraTemplate = Door(Grid(columns[0], 4, new(142, 236), 10));
        doors.TobiraParamWindow = About(Ui.Panel(columns[1], Plate.Inset).Grow(1, 1));
        var footer = Ui.Footer(window);
        doors.PreviousButton = Ui.Button(footer, "", icon: Sign.Back).Named("Unit before").Size(52);
        doors.UnitName = Ui.Text(footer, "", TextLook.Heading, Align.MiddleCenter).Size(width: 110);
        doors.NextButton = Ui.Button(footer, "", icon: Sign.Next).Named("Unit after").Size(52);
        doors.StatusCheckButton = Ui.Button(footer, "Behind them all", ButtonKind.Cobalt, icon: Sign.Eye);
        doors.TobiraEnhMaxBtn = Ui.Button(footer, "Use the key", ButtonKind.Cobalt, icon: Sign.Lock);
        Ui.Space(footer);
        var about = doors.TobiraParamWindow;
        // This button and the next belong to the component on the right, yet they lead to the pins
        // of the whole window, since that is where the requests below are tied.
        about.TobiraOpenButton = UnitPages.Onward(footer, "sys.TOBIRA_INVENTORY_OPEN_TITLE").WhyNot("Something is still missing.").Leads(doors.Pins(), UnitTobiraInventory.PIN_IN_OPEN);
        about.TobiraLevelUpButton = UnitPages.Onward(footer, "sys.TOBIRA_INVENTORY_BTN_LV_UP").Leads(doors.Pins(), UnitTobiraInventory.PIN_IN_ENHANCE);
        (about.TobiraOpenHilight, about.TobiraLevelUpHilight) = (Ui.Grows(about.TobiraOpenButton), Ui.Grows(about.TobiraLevelUpButton));

        // Opening a door goes round like this: the button enters at PIN_IN_OPEN, the window
        // answers at PIN_OUT_OPEN, the request runs, and its success enters again at
        // PIN_IN_OPENED.
        Asks<FlowNode_ReqTobiraOpen>(UnitTobiraInventory.PIN_OUT_OPEN, FlowNode_ReqTobiraOpen.PIN_IN_OPEN,
            FlowNode_ReqTobiraOpen.PIN_OUT_OPENED, UnitTobiraInventory.PIN_IN_OPENED);
        Asks<FlowNode_ReqTobiraEnhance>(UnitTobiraInventory.PIN_OUT_ENHANCE, FlowNode_ReqTobiraEnhance.PIN_IN_ENHANCE,
            FlowNode_ReqTobiraEnhance.PIN_OUT_ENHANCED, UnitTobiraInventory.PIN_IN_ENHANCED);
        // Asks ties the success pin alone. It returns the request so that this call can also mark
        // the go-home outcome as one that is knowingly left untied.
        Asks<FlowNode_ReqTobiraFullMaster>(UnitTobiraInventory.PIN_OUT_MASTER, FlowNode_ReqTobiraFullMaster.PIN_IN_REQUEST,
            FlowNode_ReqTobiraFullMaster.PIN_OUT_SUCCESS, UnitTobiraInventory.PIN_IN_MASTERED).Ignores(FlowNode_ReqTobiraFullMaster.PIN_OUT_GO_HOME);
        return doors.GameObject;

        // Makes a request node on the window and ties it both ways: the window's pin "wish" to the
        // node's "input", and the node's "output" to the window's "done". The four numbers belong
        // in turn to window, node, node and window; being plain ints, they can be swapped without
        // the compiler noticing.
        T Asks<T>(int wish, int input, int output, int done) where T : FlowNode, new()
        {
            var request = doors.Node<T>();
            doors.Pins().Link(wish, request, input).Link(output, doors.Pins(), done);
            return request;
        }
    }

    /// <summary>
    /// The row is kept in the window's field as a hidden template. Its check mark is handed over as
    /// a separate object, so it can be switched without touching the row.
    /// </summary>
    [Tree(UnitTobiraConditionWindow.PATH)]
    private static GameObject Conditions()
    {
        var conditions = Popup<UnitTobiraConditionWindow>("What it asks for", out var window, 680);
        var row = conditions.mConditionObjectTemplate = Row(Ui.List(window, gap: 8), 76, 56).Hidden();
        row.Mark = Ui.Icon(row, Sign.Check).Colored(Skin.Copper).GameObject;
        return conditions.GameObject;
    }

    /// <summary>
    /// Offers the keys as rows, with three things to press in each: the picture's ground, the
    /// button that tells about the key, and the one that chooses it.
    /// </summary>
    [Tree(TobiraFullMasterItemListWindow.PATH)]
    private static GameObject Keys()
    {
        var keys = Popup<TobiraFullMasterItemListWindow>("Which key?", out var window, 860);
        var list = Ui.List(window, gap: 8);
        var row = Row(list, 96, 64, isItem: true);
        var key = keys.mTemplateObject = row.GameObject.Add<TobiraFullMasterItem>().Hidden();
        key.Row = row;
        // The period goes under the same parent as the title, so it lines up with the row's words
        // instead of becoming another column.
        key.UsePeriod = Ui.Text(row.Title!.Transform.Parent!, "", TextLook.Small).Colored(Skin.Copper);
        key.IconButton = Ui.Press(row.Ground!);
        key.InformationButton = Ui.Button(row, "", size: ButtonSize.Small, icon: Sign.Book).Named("About").Size(48, 46);
        key.SelectButton = Ui.Button(row, "Use it", ButtonKind.Yolk).Named("Use").Size(width: 120);
        // It covers the list's view area and is no row itself, so it takes no place among the
        // keys.
        keys.mEmptyObject = Ui.Text(list.ViewArea!, "No key fits any more.", TextLook.Secondary, Align.MiddleCenter).Cover().GameObject;
        // The information pin creates a web page window; the address is passed as a variable one.
        keys.Pins().Link(TobiraFullMasterItemListWindow.PIN_OUT_INFORMATION, Home.Account.PageOf(keys, "sys.TOBIRA_KEY_ABOUT", TobiraFullMasterItemListWindow.TOBIRA_WEBVIEW_URL, isVariable: true), "Create");
        return keys.GameObject;
    }

    /// <summary>
    /// The key is shown in a plain row that stays visible, because there is just one and nothing is
    /// copied from it.
    /// </summary>
    [Tree(TobiraFullMasterConfirmWindow.PATH)]
    private static GameObject Key()
    {
        var confirm = Popup<TobiraFullMasterConfirmWindow>("Use the key", out var window, 660);
        confirm.Key = Row(window, isItem: true);
        confirm.mContentText = Ui.Text(window, "", TextLook.Heading, Align.MiddleCenter);
        confirm.OkButton = Ui.Button(Ui.Footer(window), "Use it", ButtonKind.Yolk).Named("OK").Size(width: 220);
        return confirm.GameObject;
    }

    /// <summary>
    /// Shows the door and its level beside what the next level costs. Like Unlock, it leaves the
    /// second column and the closing steps to LimitWindows.Takes.
    /// </summary>
    [Tree(UnitTobiraEnhanceWindow2.PATH)]
    private static GameObject Raise()
    {
        var raise = Popup<UnitTobiraEnhanceWindow2>("Open further", out var window, 1060);
        var columns = Ui.Columns(window, 3, 2);
        var head = Ui.Line(columns[0], 16);
        raise.TobiraIcons = Picture(head, open: true).Size(60, 84);
        var words = Ui.Stack(head, 0).Share();
        (raise.TitleText, raise.MessageText) = (Ui.Text(words, "", TextLook.Title), Ui.Text(words, "", TextLook.Secondary));
        // The tuple below is worked out from left to right, so the marks are added to the line
        // first and stand before the level control.
        var line = Ui.Line(columns[0], 16);
        (raise.mLevelIcons, raise.Levels) = (Marks(Ui.Line(line, 0), 28), Count(line, 360));
        raise.Status = Values(columns[0]);
        return LimitWindows.Takes(raise, window, columns, "Open further", RestorePoints.EnhanceTobira);
    }

    [Tree(UnitTobiraCommonItemConfirmWindow.PATH)]
    private static GameObject StandIns()
    {
        var confirm = Popup<UnitTobiraCommonItemConfirmWindow>("Some shards are short", out var window, 700);
        Ui.Text(window, "These can stand in for them.", TextLook.Secondary);
        confirm.Pieces = GearWindows.Converted(window);
        // Converted returns its line hidden, as a template. Here the line itself is what the
        // player sees, so it has to be switched on.
        confirm.Pieces.GameObject.SetActive(true);
        confirm.mSubPieceAmmountText = Ui.Text(window, "", TextLook.Secondary);
        confirm.OkButton = Ui.Button(Ui.Footer(window), "Use them", ButtonKind.Yolk).Named("Yes").Size(width: 220);
        return confirm.GameObject;
    }

    [Tree(TobiraStatusCheckWindow.PATH)]
    private static GameObject All()
    {
        var all = Popup<TobiraStatusCheckWindow>("Behind them all", out var window, 900);
        var row = all.m_TobiraStatusListItemTemplate = Ui.Row<TobiraStatusListItem>(Ui.List(window, gap: 8), 92).Hidden();
        row.m_IconTobira = Picture(row, open: true).Size(54, 76);
        var words = Ui.Stack(row, 0).Share(3);
        (row.m_TextTobiraName, row.Status) = (Ui.Text(words, "", TextLook.Heading), Ui.Text(words, "", TextLook.Secondary));
        // Two stacks, one in the other: the outer keeps its share of the row's width, while the
        // inner is the hidden template. With a single stack, hiding the template would take the
        // column away and the words beside it would spread out.
        var learnt = Ui.Stack(Ui.Stack(row, 0).Share(2), 0);
        var skill = row.m_TobiraLearnSkillTemplate = learnt.GameObject.Add<TobiraLearnSkill>().Hidden();
        skill.m_LearnSkillName = Ui.Text(learnt, "", TextLook.Strong).Colored(Skin.Copper);
        skill.m_LearnSkillEffect = Ui.Text(learnt, "", TextLook.Small);
        row.m_TobiraLvMaxObject = Ui.Icon(Ui.Line(row).Size(28, 28), Sign.Check, 28).Colored(Skin.Copper).GameObject;
        return all.GameObject;
    }

    [Tree(UnitEnhanceV3.PREFAB_PATH_TOBIRA_OPEN)]
    private static GameObject OpenedShow() => Results.WithGains(Results.Banner("A door is open!"));

    [Tree(UnitEnhanceV3.PREFAB_PATH_TOBIRA_LEVELUP)]
    private static GameObject RaisedShow() => Results.WithGains(Results.Banner("Wider still!"));

    [Tree(UnitEnhanceV3.PREFAB_PATH_TOBIRA_LEVEL_MAX)]
    private static GameObject LearntShow()
    {
        // Built on the lit result window with an empty title, since the text is filled in through
        // the fields below.
        var learnt = Results.Lit<UnitTobiraLearnAbilityPopup>("", out var window);
        // The title label already exists, so it is fetched by its path. This depends on the names
        // Frame and Title inside what Results.Lit builds; rename them there and this must follow.
        learnt.mTitleText = window.Transform.Find("Frame/Title")!.Get<Label>()!;
        learnt.mNameText = Ui.Text(window, "", TextLook.Title);
        learnt.mDescText = Ui.Text(window, "", TextLook.Heading);
        learnt.NextButton = Ui.Button(Ui.Footer(window, Align.MiddleLeft), "sys.CMD_OK", ButtonKind.Yolk).Size(width: 220).GoesBack();
        return learnt.GameObject;
    }

    /// <summary>
    /// One door of the grid, returned hidden as a template. Parts made later are drawn over earlier
    /// ones, so the chosen-row panel comes first and lies behind the pictures. The closed and the
    /// open picture have the same place and size, so changing from one to the other moves nothing.
    /// </summary>
    private static UnitTobiraItem Door(EngineObject grid)
    {
        // The image is fully transparent: it is there to give the whole cell a surface that can be
        // pressed.
        var area = Ui.Image(grid, Color.Clear).Named("Door");
        var door = area.GameObject.Add<UnitTobiraItem>().Hidden();
        door.SelectedGO = Ui.Panel(area, Plate.Row_Chosen, 0).Cover().GameObject;
        (door.TobiraDisableImages, door.TobiraEnableImages) = (Place(open: false), Place(open: true));
        door.LockGO = Ui.Icon(area, Sign.Lock).Place(Align.UpperCenter, 0, -128, 28, 28).Colored(Skin.Ink).GameObject;
        // Measured from the bottom, the marks take 12 to 36 and the name stands right above them,
        // from 36 to 62.
        door.Name = Ui.Text(area, "", TextLook.Strong, Align.MiddleCenter).Place(Align.LowerCenter, 0, 36, 142, 26);
        door.LevelIcons = Marks(Ui.Line(area, 0, Align.MiddleCenter).Place(Align.LowerCenter, 0, 12, 142, 24), 22);
        door.HilightGo = Ui.Grows(area);
        door.Button = Ui.Press(area);
        return door;

        ImageArray Place(bool open) => Picture(area, open).Place(Align.UpperCenter, 0, -12, 118, 166);
    }

    /// <summary>
    /// Loads the whole set of pictures for one state, closed or open, and starts with the first.
    /// For example, "stage" with open set gives "Doors/stage_open", and without it "Doors/stage".
    /// </summary>
    private static ImageArray Picture(EngineObject parent, bool open)
    {
        var picture = Ui.Image<ImageArray>(parent);
        picture.Images = [.. Pictures.Select(name => Ref.To<Sprite>($"Doors/{name}{(open ? "_open" : "")}"))];
        picture.Sprite = picture.Images[0];
        // The picture must not catch the pointer, or it would take presses meant for the door
        // beneath it.
        picture.RaycastTarget = false;
        return picture;
    }

    /// <summary>
    /// Makes the marks for levels 1 to 5, each with three icons laid over each other: empty, full,
    /// and one that pulses for a level about to come. The owner decides which are shown. The row's
    /// width is five times the size, so 22 gives 110, which fits a door's 142.
    /// </summary>
    private static UnitTobiraParamLevel[] Marks(EngineObject line, float size) =>
    [
        .. Enumerable.Range(1, Levels).Select(level =>
        {
            var mark = Ui.Make<RectTransform>(line, "Mark").Size(size, size).GameObject.Add<UnitTobiraParamLevel>();
            (mark.OwnLevel, mark.OffGO, mark.OnGO) = (level, Ui.Icon(mark, Emblem.Pip_Empty, size).Cover().GameObject, Ui.Icon(mark, Emblem.Pip, size).Cover().GameObject);
            // The pulse fades from 0.3 to 1 in the first 0.4 and back to 0.3 in the next 0.4, so
            // the loop of 0.8 ends where it began and does not jump.
            mark.UpGO = Ui.Icon(mark, Emblem.Pip, size).Cover().Plays(new MotionGraph().State("coming", new MotionClip().Fade(0.3f, 1, 0.4f).Fade(1, 0.3f, 0.4f, begin: 0.4f), loop: true)).GameObject;
            return mark;
        }),
    ];

    /// <summary>
    /// Turns the given panel into the view of one door. It holds two blocks, one for a locked door
    /// and one for an unlocked door, each handed over as a whole so that it can be shown or hidden
    /// at once. The buttons to open and to raise are not set here; Doors adds them.
    /// </summary>
    private static UnitTobiraParamWindow About(Component panel)
    {
        var about = panel.GameObject.Add<UnitTobiraParamWindow>();
        var head = Ui.Line(panel);
        about.TobiraTitleText = Ui.Text(head, "", TextLook.Title).Grow();
        about.TobiraParamIconLevels = Marks(Ui.Line(head, 0), 26);
        about.AdditionalLevelCap = Ui.Text(panel, "", TextLook.Strong).Colored(Skin.Copper);
        about.StatusTitle = Ui.Text(panel, "", TextLook.Secondary);
        about.Status = Values(panel);

        var closed = Ui.Stack(panel, 6);
        var asked = Ui.Line(closed);
        Ui.Text(asked, "What it asks for", TextLook.Secondary).Grow();
        about.ConditionsButton = Ui.Button(asked, "", size: ButtonSize.Small, icon: Sign.Eye).Named("Conditions").Size(44, 38);
        (about.mLockedLayout, about.mTobiraConditionsTemplate) = (closed.GameObject, Condition(Ui.Stack(closed, 4)));

        var open = Ui.Stack(panel, 6);
        Ui.Text(open, "Once it is wide open", TextLook.Secondary);
        about.mUnlockedLayout = open.GameObject;
        // The bonus template has its own stack, so that copies land between the heading and the
        // "Wide open" tag and not after the tag.
        about.MasterBonusTemplate = Row(Ui.Stack(open, 6), 72, 0).Hidden();
        about.mTobiraMasterEbaleLayout = Ui.Tag(Ui.Line(open), "Wide open", TagLook.Cobalt, Sign.Check).GameObject;
        return about;
    }

    /// <summary>
    /// A grid of values, two across. The list component sits on the grid itself, and its line
    /// template is a child of it, so copies fall into the grid's cells.
    /// </summary>
    private static StatusList Values(EngineObject column)
    {
        var values = Grid(column, 2, new(230, 38), 6).GameObject.Add<StatusList>();
        (values.ListItem, values.ShowSign) = (StatusLine(values), true);
        return values;
    }

    /// <summary>
    /// One hidden line for a condition, with a check and a cross side by side for met and unmet,
    /// then the text and the progress. Both Unlock and About use it as a template.
    /// </summary>
    private static UnitTobiraConditionsItem Condition(EngineObject stack)
    {
        var line = Ui.Line(stack, 8).Size(height: 34);
        var condition = line.GameObject.Add<UnitTobiraConditionsItem>().Hidden();
        condition.m_ClearIcon = Ui.Icon(line, Sign.Check, 22).Colored(Skin.Copper).GameObject;
        condition.NotClearIcon = Ui.Icon(line, Sign.X, 22).Colored(Skin.Iron).GameObject;
        (condition.m_ConditionsText, condition.Progress) = (Ui.Text(line).Grow(), Ui.Text(line, "", TextLook.Number));
        return condition;
    }
}
