using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.GuildCommand;
using static VIDA.GuildConfirm;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

// For somebody without a guild: finding one, or founding one.
internal static partial class GuildRoom
{
    private const string BadWords = "Some of these words can’t be used. Please choose others.";

    private static RectTransform Gate(GuildManager manager)
    {
        var screen = Outdoors(manager, "Gate", "Guilds");
        Ui.Picture(screen, Ref.To<Texture2D>("UnitImages/harken")).Named("Harken").Place(Align.LowerLeft, 20, -30, 560, 560);
        var bubble = Ui.Bubble(screen).Place(Align.UpperRight, -110, -30, 520, 130);
        Ui.Text(bubble, "Harken", TextLook.Heading).Color = Skin.Cobalt;
        Ui.Text(bubble, "A guild shares a yard, trains together and takes on what is too big for one crew. COME IN! Sorry. Come in.");
        var ways = Ui.Panel(screen, Plate.Window, 28, 16).Place(Align.LowerRight, -110, 90, 520, 290);
        var changed = manager.Raising(Changed);
        var (list, founding, any) = (Commanding(screen, eCommand.RECOMMEND_LIST, out var found), screen.PopupWithValues(Founding, "Done"), screen.Node<FlowNode_ReqGuildAutoJoin>());
        Ui.Button(ways, "Find a guild", ButtonKind.Yolk, ButtonSize.Main, Sign.Eye).Grow().Leads(list);
        Ui.Button(ways, "Join any that is open", icon: Sign.Auto).Grow().Leads(any);
        Ui.Button(ways, "Found your own", icon: Sign.Guild).Grow().Leads(founding, "Create");
        found.Link("Destroyed", changed);
        founding.Link("Destroyed", changed);
        any.Link([101, any.OnBackPinIndex], changed); // whoever is refused may have been let in meanwhile

        // An application may be answered while the player waits here.
        screen.Hearing(Changed).Link(screen.Node<FlowNode_Delay>(static n => n.Timer = 25), "Start").Link("Finished", changed);
        return screen;
    }

    /// <summary>Input 1 of the answer opens the screen of commands for one of them.</summary>
    private static FlowNode_SetGuildCommand Commanding(Component on, eCommand command, out FlowNode_GUIEx window)
    {
        var set = on.Node<FlowNode_SetGuildCommand>(n => (n.Object, n.Command) = (on.Values(), command));
        window = set.Link(on.PopupWithValues(Commands, "Refused"), "Create");
        return set;
    }

    /// <summary>Input 1 of the answer asks a question, and has the server do what the player agrees to.</summary>
    public static FlowNode_SetGuildConfirm Confirming(Component on, eConfirmType type, out FlowNode_GUIEx window)
    {
        var set = on.Node<FlowNode_SetGuildConfirm>(n => (n.Object, n.ConfirmType) = (on.Values(), type));
        window = set.Link(on.PopupWithValues(Confirmation, "Done", "Refused"), "Create");
        return set;
    }

    [Tree("UI/Guild/Founding")]
    private static GameObject Founding()
    {
        var form = Dialog<GuildCreateMenu>("Founding", "Found a guild", WindowSize.Medium);
        var top = Ui.Line(form, 16);
        Ui.Press(Banner(top, 84)).Leads(Commanding(form, eCommand.SELECT_EMBLEM_NOREQUEST, out var emblems));
        emblems.Link("Destroyed", form.Pins(), GuildCreateMenu.PIN_REFRESH);
        var name = Ui.Stack(top, 6);
        form.mGuildNameInput = Words(name, "Name of the guild", 20).Named("GuildName");
        Ui.Text(name, "Click the banner to choose another.", TextLook.Small);
        form.mGuildCommentInput = Words(form, "A word to those who are looking", 80);
        (form.mEntryLevelPulldown, form.mPolicyPulldown) = (Choice(form, "Who may join"), Choice(form, "Our way"));
        (form.mEntryLevelMin, form.mEntryLevelDistance) = (20, 20);
        form.mAutoApprovalToggle = Ui.Toggle(form, "Let everybody in without asking");
        Ui.Space(form);
        var footer = Ui.Footer(form, Align.MiddleRight);
        form.mCreateGuildCostText = Price(footer, Emblem.Coin);
        form.mSubmitButton = Onward(footer, "Found it").Leads(form.Pins(), GuildCreateMenu.PIN_CREATE).WhyNot("The guild needs a name and a greeting.");
        form.Pins().Link(GuildCreateMenu.PIN_REQUEST, form.Node<FlowNode_ReqGuildCreate>()).Link(FlowNode_ReqGuildCreate.PIN_DONE, form.Exit("Done"));
        form.Pins().Link([GuildCreateMenu.PIN_BAD_NAME, GuildCreateMenu.PIN_BAD_COMMENT], form.Message(BadWords));
        return form.GameObject;
    }

    private static void Listing(GuildCommand screen)
    {
        var window = Panel(screen, "Guilds of Aldina", WindowSize.Large, out screen.mGuildRecommendList);
        var row = Ui.Row<RectTransform>(Ui.List(window, gap: 8), 100).Named("Guild");
        Banner(row, 76);
        var words = Ui.Stack(row, 0).Share();
        Ui.Value(words, GUILD_NAME, TextLook.Name);
        Ui.Value(words, GUILD_INVITE_MESSAGE, TextLook.Secondary);
        var size = Ui.Stack(row, 0).Size(width: 150);
        Pair(size, "Level").Shows(GUILD_LEVEL);
        Pair(size, "Members").Shows(GUILD_MEMBER_COUNT).OutOf().Shows(GUILD_MEMBER_COUNTMAX);
        var terms = Ui.Stack(row, 0).Size(width: 140);
        Ui.Value(terms, GUILD_AUTOAPPROVAL, TextLook.Strong);
        Ui.Value(terms, GUILD_CONDITIONS_LEVEL1, TextLook.Secondary);
        Ui.Button(row, "", icon: Sign.Eye).Named("Look").Click(screen.OnGuildDetail, row.GameObject);
        Ui.Button(row, "Join", ButtonKind.Cobalt).Named("Join").Click(screen.OnRequestEntry, row.GameObject);
        Ui.Tag(row, "Asked").Named("Asked");
        (screen.mRecommendGuildTemplate, screen.mSearchResultNoneMessage) = (row.Hidden().GameObject, Empty(window, "No guild fits. You could found one that does.").GameObject);
        var footer = Ui.Footer(window, Align.MiddleRight);
        Ui.Button(footer, "Recommended").Leads(screen.Pins(), PIN_RECOMMEND);
        Ui.Button(footer, "Search", icon: Sign.Target).Leads(screen.Pins(), PIN_SEARCH);
        screen.Pins().Link(PIN_DETAIL, screen.PopupWithValues(Details), "Create");
        screen.Pins().Link(GuildCommand.PIN_APPLY, Confirming(screen, eConfirmType.ENTRY_REQUEST, out var question));
        question.Link("Done", screen.Exit("Closed"));
        question.Link("Refused", screen.Pins(), PIN_LIST_AGAIN); // the guild is full, or gone

        var search = Panel(screen, "Search", WindowSize.Large, out screen.mGuildRecommendListSearch, screen.CancelRecommendListSearch);
        var sides = Ui.Columns(search, 1, 1);
        (screen.mSearchConditions_GuildName, screen.mSearchConditions_GuildId) = (Words(sides[0], "Part of its name", 20), Ui.Field(sides[1], "Or its number", 9));
        screen.mSearchConditions_GuildId.Validation = FieldValidation.Whole;
        (screen.mPulldown_SearchConditionsPlayerLv, screen.mPulldown_SearchConditionsGuildLv) = (Choice(sides[0], "Asks for"), Choice(sides[1], "Guild level"));
        (screen.mSearchConditions_AutoApproval, screen.mPulldown_SearchConditionsPolicy) = (Choice(sides[0], "Joining"), Choice(sides[1], "Its way"));
        (screen.mPulldown_SearchConditionsMemberCount, screen.mPulldown_SearchConditionsGuildShopLv) = (Choice(sides[0], "Members"), Choice(sides[1], "Stall"));
        Onward(Ui.Footer(search), "Show them").Click(screen.SubmitRecommendListSearch);
    }

    [Tree("UI/Guild/Details")]
    public static GameObject Details()
    {
        var window = Dialog<GuildDetailWindow>("GuildDetails", "A look over the fence", WindowSize.Large);
        var sides = Ui.Columns(window, 1, 1);
        Facts(sides[0]);
        var row = Ui.Row<RectTransform>(Ui.List(sides[1], gap: 6), 80);
        Member(row);
        window.mMemberTemplate = row.Hidden().GameObject;
        window.Pins().Link(GuildDetailWindow.PIN_FETCH, window.Node<FlowNode_ReqGuildInfo>())
            .Link(FlowNode_ReqGuildInfo.PIN_DONE, window.Pins(), GuildDetailWindow.PIN_REFRESH);
        return window.GameObject;
    }

    private static void Facts(Component column)
    {
        var top = Ui.Line(column, 16);
        Banner(top, 96);
        var words = Ui.Stack(top).Share();
        Ui.Value(words, GUILD_NAME, TextLook.Title);
        Ui.Value(words, GUILD_INVITE_MESSAGE, TextLook.Secondary);
        var facts = Ui.Panel(column, Plate.Inset, 16, 7);
        Fact(facts, "Master").Shows(GUILD_MASTER_NAME);
        Fact(facts, "Level").Shows(GUILD_LEVEL);
        Fact(facts, "Stall").Shows(GUILD_FACILITY_SHOP_LEVEL);
        Fact(facts, "Members").Shows(GUILD_MEMBER_COUNT).OutOf().Shows(GUILD_MEMBER_COUNTMAX);
        Fact(facts, "Asks for").Shows(GUILD_CONDITIONS_LEVEL2);
        Fact(facts, "Joining").Shows(GUILD_AUTOAPPROVAL);
        Fact(facts, "Its way", "Any").Shows(GUILD_CONDITIONS_POLICY);
        Fact(facts, "Founded").Shows(GUILD_CREATEDAT);
        Fact(facts, "Number").Shows(GUILD_ID);
    }

    [Tree("UI/Guild/Confirmation")]
    private static GameObject Confirmation()
    {
        var dialog = Dialog<GuildConfirm>("GuildQuestion", "At the gate", WindowSize.Small);
        var done = dialog.Exit("Done");
        dialog.AtStart().Link(dialog.Pins(), PIN_INIT);

        var entry = Part(dialog, out dialog.mEntryRequestRootObject);
        var guild = Ui.Line(entry, align: Align.MiddleCenter);
        Banner(guild, 64);
        Ui.Value(guild, GUILD_NAME, TextLook.Name);
        dialog.mEntryRequestFailedObject = Say(entry, "This guild asks for a higher level than yours.");
        var may = Part(entry, out dialog.mEntryRequestObject);
        (dialog.mAutoApprovalTextObject, dialog.mNonAutoApprovalTextObject) = (Say(may, "The gate is open. Walk in?"), Say(may, "Its master decides who joins. Ask to be let in?"));
        var apply = dialog.Node<FlowNode_ReqGuildRequestEntry>();
        Answer(Ui.Footer(may), "Yes, please", ButtonKind.Yolk, GuildConfirm.PIN_APPLY, apply, 1, FlowNode_ReqGuildRequestEntry.PIN_JOINED);
        apply.Link(FlowNode_ReqGuildRequestEntry.PIN_DONE, dialog.Message("You have asked to join. Look in again in a little while.")).Link("Done", done);

        var approve = dialog.Node<FlowNode_ReqGuildRequestEntryApproval>();
        var applicant = Part(dialog, out dialog.mEntryRequestApprovalRootObject);
        Member(Ui.Line(applicant), 72);
        Say(applicant, "would like to join the guild.");
        var answers = Ui.Footer(applicant);
        dialog.mEntryRequestApprovalNGObject = Answer(answers, "Not now", ButtonKind.Plain, PIN_REJECT, approve, 2, 102);
        dialog.mEntryRequestApprovalOKObject = Answer(answers, "Welcome", ButtonKind.Yolk, PIN_ACCEPT, approve, 1, 101);

        var all = Part(dialog, out dialog.mEntryRequestNGAll);
        Say(all, "Say no to everybody who is waiting?");
        Answer(Ui.Footer(all), "Decline them", ButtonKind.Danger, PIN_REJECT_ALL, approve, 3, 103);

        var kick = Part(dialog, out dialog.mMemberKickObject);
        Member(Ui.Line(kick), 72);
        Say(kick, "Send this member away?");
        var raid = Say(kick, "A raid is on: whoever has struck today stays until tomorrow.");
        var (isFree, note) = (dialog.Node<FlowNode_IsEnableGuildExpulsion>(static n => n.IsRaid = false), dialog.Node<FlowNode_ToggleGameObject>(n => n.Target = raid));
        dialog.AtStart().Link(isFree).Link(FlowNode_IsEnableGuildExpulsion.PIN_OUT_ALLOWED, note, "Disable");
        isFree.Link(FlowNode_IsEnableGuildExpulsion.PIN_OUT_BARRED, note, "Enable");
        var send = dialog.Node<FlowNode_ReqGuildMemberKick>();
        Answer(Ui.Footer(kick), "Yes, send away", ButtonKind.Danger, PIN_KICK, send, 1, 101);
        foreach (var request in new FlowNode_Network[] { apply, approve, send }) request.Link(request.OnBackPinIndex, dialog.Exit("Refused"));

        var leaving = Part(dialog, out dialog.mLeaveObject);
        dialog.mLeaveConfirmObject = Say(leaving, "Leave the guild? You can join another an hour later. Rewards that wait for you here come by mail. A guild that is left empty is gone for good.");
        dialog.mDontLeaveMessageObject = Say(leaving, "You are the master. If you leave, the guild goes to whoever has been in it longest. You can join another an hour later.");
        var hunt = Ui.Text(leaving, "The hunt is on: what you have done in it leaves with you.", TextLook.Secondary, Align.MiddleCenter).Hidden();
        leaving.Node<FlowNode_OnEnable>().Link("Enable - Output", leaving.Node<FlowNode_ReqRaidActive>().Ignores(FlowNode_ReqRaidActive.PIN_OUTPUT_RAID_INACTIVE))
            .Switches(FlowNode_ReqRaidActive.PIN_OUTPUT_RAID_ACTIVE, hunt, on: true);
        var leave = dialog.Node<FlowNode_ReqGuildLeave>();
        Answer(Ui.Footer(leaving), "Yes, leave", ButtonKind.Danger, PIN_LEAVE, leave, 1, 101);
        leave.Link(FlowNode_ReqGuildLeave.PIN_FAILED, done);
        return dialog.GameObject;

        static ColumnLayout Part(Component parent, out GameObject part)
        {
            var stack = Ui.Stack(parent, 10).Grow(1, 1);
            part = stack.Hidden().GameObject;
            return stack;
        }

        static GameObject Say(Component parent, string text) => Ui.Text(parent, text, align: Align.MiddleCenter).Grow(1, 1).GameObject;

        GameObject Answer(Component footer, string text, ButtonKind kind, int answer, FlowNode request, PinRef input, PinRef success)
        {
            dialog.Pins().Link(OutputOf(answer), request, input).Link(success, done);
            return Ui.Button(footer, text, kind).Size(width: 220).Leads(dialog.Pins(), answer).GameObject;
        }
    }

    private static VIDA_InputField Words(EngineObject parent, string hint, int limit, bool lines = false)
    {
        if (!lines) return Ui.Field<InputFieldCensorship>(parent, hint, limit);
        var field = Ui.Field<InputFieldCensorshipLineAndSpace>(parent, hint, limit, multiLine: true);
        field.RemainTextObj = Ui.Text(field, "", TextLook.Small, Align.LowerRight).Place(Align.LowerRight, -14, 8, 240, 22);
        field.Changed.Bind(field.InputCharNum);
        return field;
    }

    private static Pulldown Choice(EngineObject parent, string caption)
    {
        var line = Ui.Line(parent);
        Ui.Text(line, caption, TextLook.Strong).Grow();
        return Ui.Pulldown(line, 250).Named(caption + " choice");
    }

    private static Label Price(EngineObject footer, Emblem money)
    {
        var line = Ui.Line(footer, 6);
        Ui.Icon(line, money);
        return Ui.Text(line, "", TextLook.Name);
    }
}
