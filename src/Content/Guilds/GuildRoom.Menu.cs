using static Content.Guilds.GuildParts;
using static Content.Kit.RoomParts;
using static VIDA.GuildCommand;
using static VIDA.GuildConfirm;
using static VIDA.ParameterTypes;

namespace Content.Guilds;

// The guild's book, and the panels in which those who lead it change things.
internal static partial class GuildRoom
{
    [Tree("UI/Guild/Menu")]
    private static GameObject Menu()
    {
        var menu = Dialog<GuildCustomMenu>("GuildMenu", "The guild’s book", WindowSize.Large);
        var (pins, again) = (menu.Pins(), menu.Node<FlowNode_ReqGuild>(static n => n.IsUnasked = true));
        again.Link(FlowNode_ReqGuild.PIN_DONE, pins, GuildCustomMenu.PIN_REFRESH);
        menu.mTabs = Ui.Tabs(menu, "About", "Everybody", "Board", "Settings", "Roles", "Asking", "War");
        menu.mTabLockObjects = [.. menu.mTabs[(int)GuildCustomMenu.eTab.EDIT..].Select(static tab => tab.GameObject)];
        (menu.mBoardBadge, menu.mExistInviteBadge) = (Ui.Waits(menu.mTabs[(int)GuildCustomMenu.eTab.BOARD]), Ui.Waits(menu.mTabs[(int)GuildCustomMenu.eTab.ENTRY_REQUEST]));
        var pages = menu.mTabs.Select(_ => Ui.Stack(menu, 10).Named("Page").Grow(1, 1).Hidden()).ToArray();
        menu.mPages = [.. pages.Select(static page => page.GameObject)];
        var leave = Ui.Button(menu, "Leave guild", size: ButtonSize.Small).Place(Align.LowerLeft, 0, 8, 150, 36);
        menu.mLeaveButtonObj = leave.Leads(Confirming(menu, eConfirmType.LEAVE, out var leaving)).GameObject;
        leaving.Link("Done", menu.Exit("Left"));

        var about = Ui.Columns(pages[0], 1, 3, 1);
        Facts(about[1]);

        var member = MemberRow(pages[1], columns: 2);
        (menu.mMemberTemplate1, menu.mGuildMemberListSort) = (member.GameObject, Ui.Pulldown(Ui.Footer(pages[1], Align.MiddleRight), 250));

        menu.mBoardText = Ui.Text(Ui.Panel(pages[2], Plate.Inset, 28).Grow(1, 1), "", TextLook.Heading, Align.UpperLeft).Grow(1, 1);
        menu.mBoardEditButton = Onward(Ui.Footer(pages[2]), "Write").Leads(Command(eCommand.EDIT_BOARD));
        pins.Link(GuildCustomMenu.PIN_BOARD_READ, menu.Node<FlowNode_ReqGuildBoardRead>());

        Setting("Name", GUILD_NAME, eCommand.EDIT_GUILD_NAME).Shows(GUILD_ROLE_MASTER_ACTIVE);
        Setting("Emblem", None, eCommand.SELECT_EMBLEM).Shows(GUILD_ROLE_MASTER_ACTIVE);
        Setting("Who may join", GUILD_CONDITIONS_LEVEL2, eCommand.EDIT_ENTRY_CONDITIONS);
        Setting("A word to seekers", GUILD_INVITE_MESSAGE, eCommand.EDIT_INVITE_MESSAGE);
        Ui.Space(pages[3]);

        var managed = MemberRow(pages[4], columns: 1);
        var item = managed.GameObject.Add<GuildMemberManagementItem>();
        item.mChangeRoleButton = Ui.Button(managed, "Role").Click(menu.OnClickChangeRole, managed.GameObject);
        item.mKickButton = Ui.Button(managed, "Send away").Click(menu.OnClickMemberKick, managed.GameObject);
        (menu.mMemberTemplate2, menu.mGuildMemberManagementSort) = (managed.GameObject, Ui.Pulldown(Ui.Footer(pages[4], Align.MiddleRight), 250));
        pins.Link(GuildCustomMenu.PIN_CHANGE_ROLE, Command(eCommand.CHANGE_ROLE));
        pins.Link(GuildCustomMenu.PIN_KICK, Question(eConfirmType.MEMBER_KICK));
        pins.Link(GuildCustomMenu.PIN_PLAYER, menu.Popup(Friends.Profiles.Member), "Create");

        var applicant = MemberRow(pages[5], columns: 1);
        Ui.Button(applicant, "Answer", ButtonKind.Cobalt).Click(menu.OnClickEntryRequestInfo, applicant.GameObject);
        (menu.mEntryRequestTemplate, menu.mNoEntryRequestsCaution) = (applicant.GameObject, Empty(pages[5], "Nobody is waiting at the gate.").GameObject);
        var asked = Ui.Footer(pages[5], Align.MiddleRight);
        Ui.Button(asked, "Call for members", icon: Sign.Chat).Leads(Command(eCommand.ENTRY_INVITE));
        menu.mEntryRequestRejectAllButton = Ui.Button(asked, "Decline all").Click(menu.OnClickEntryRequestRejectAll);
        pins.Link(GuildCustomMenu.PIN_APPLICANT, Question(eConfirmType.ENTRY_REQUEST_APPROVAL_OK));
        pins.Link(GuildCustomMenu.PIN_REJECT_ALL, Question(eConfirmType.ENTRY_REQUEST_NG_ALL));

        var war = Ui.Columns(pages[6], 1, 3, 1)[1];
        Ui.Text(war, "Does the guild take part in the next war? It can choose on Sundays until six; then the choice stands for the week.", align: Align.MiddleCenter).Size(height: 160);
        var choice = Ui.Tabs(war, "We march", "We stay at home");
        (menu.mGvGJoinTab, menu.mGvGCancelTab) = (choice[0], choice[1]);
        pins.Link(GuildCustomMenu.PIN_WAR_CHOICE, menu.Node<FlowNode_ReqGuildEdit>(), FlowNode_ReqGuildEdit.PIN_UPDATE)
            .Link(FlowNode_ReqGuildEdit.PIN_DONE, pins, GuildCustomMenu.PIN_REFRESH);
        return menu.GameObject;

        RectTransform MemberRow(Component page, int columns)
        {
            var row = Ui.Row<RectTransform>(Ui.List(page, columns, new(496, 82), 8), 82).Named("Member");
            Ui.Press(Member(row)).Click(menu.OnClickMemberUnitIcon, row.GameObject);
            return row.Hidden();
        }

        Component Setting(string name, ParameterTypes value, eCommand command)
        {
            var row = Ui.Row<RectTransform>(pages[3], 76);
            Ui.Text(row, name, TextLook.Heading).Size(width: 240);
            if (value == None) Banner(row, 56);
            else Ui.Value(row, value).Share(100);
            Ui.Space(row);
            Ui.Button(row, "Change").Named("Change " + name).Leads(Command(command));
            return row;
        }

        FlowNode Command(eCommand command) => Refreshing(Commanding(menu, command, out var window), window);

        FlowNode Question(eConfirmType type) => Refreshing(Confirming(menu, type, out var window), window);

        FlowNode Refreshing(FlowNode start, FlowNode window)
        {
            window.Link("Destroyed", pins, GuildCustomMenu.PIN_REFRESH);
            window.Link("Refused", again); // somebody has gone elsewhere, or the player's role is another now
            return start;
        }
    }

    [Tree("UI/Guild/Commands")]
    private static GameObject Commands()
    {
        var top = Ui.MakeRect("GuildCommands");
        Ui.Stretch(top);
        top.Values();
        var screen = top.GameObject.Add<GuildCommand>();
        (screen.mEntryLevelMin, screen.mEntryGuildLevelDistance) = (20, 3);
        var (pins, closed) = (screen.Pins(), screen.Exit("Closed"));
        pins.Link(PIN_EDITED, screen.Node<FlowNode_ReqGuildEdit>(), FlowNode_ReqGuildEdit.PIN_REQUEST).Link(FlowNode_ReqGuildEdit.PIN_DONE, closed);
        var appoint = pins.Link(PIN_ROLE, screen.Node<FlowNode_ReqGuildChangeRole>());
        appoint.Link(FlowNode_ReqGuildChangeRole.PIN_DONE, closed);
        appoint.Link(appoint.OnBackPinIndex, screen.Exit("Refused"));
        pins.Link(PIN_BAD_WORD, screen.Message(BadWords));
        pins.Link(PIN_INVITED, closed);

        var name = Panel(screen, "A new name", WindowSize.Small, out screen.mGuildEditName);
        var renamed = Words(name, "Name of the guild", 20).Named("GuildName");
        (screen.mInputGuildName, renamed.IsReady) = (renamed, true);
        var footer = Ui.Footer(name, Align.MiddleRight);
        (screen.mGuildRenameCostText, screen.mSubmit_EditGuildNameButton) = (Price(footer, Emblem.Gem), Next(footer, "Rename"));
        renamed.Sender = screen.mSubmit_EditGuildNameButton;

        var emblems = Panel(screen, "Emblem", WindowSize.Medium, out screen.mGuildSelectEmblem);
        // So high that the window covers the one in which a guild is founded.
        var cell = Ui.Cell<SerializeValueBehaviour>(Ui.List(emblems, 5, new(122, 144), 10), Plate.Row).Named("Banner");
        var glow = Ui.Image(cell, Skin.Of(Plate.Row_Chosen)).Cover().Key(SELECT_BADGE_KEY);
        glow.Kind = ImageKind.Sliced;
        Banner(cell, 100);
        screen.mEmblemSelectTemplate = Ui.Press(cell).Click(screen.OnSelectGuildEmblem, cell.GameObject).Hidden().GameObject;
        var (paid, free) = (Ui.Footer(emblems, Align.MiddleRight), Ui.Footer(emblems, Align.MiddleRight));
        (screen.mEmblemSelectButtonsNormal, screen.mEmblemSelectButtonsNoRequest) = (paid.GameObject, free.GameObject);
        (screen.mGuildEmblemCostText, screen.mSubmit_EditGuildEmblemButton) = (Price(paid, Emblem.Gem), Next(paid, "Save"));
        Next(free, "This one");

        var board = Panel(screen, "The board", WindowSize.Medium, out screen.mGuildEditBoard);
        screen.mInputGuildBoard = Words(board, "What should everybody know?", 300, lines: true).Named("BoardText").Size(height: 270);
        screen.mSubmit_EditGuildBoardButton = Next(Ui.Footer(board), "Save").Named("Pin it up");
        BoardQuestion(PIN_BOARD_CANCEL, "Throw away what you have written? [!Throw away|Keep it]", PIN_BACK, PIN_NEXT);
        pins.Link(PIN_BOARD_DECIDE, pins, PIN_NEXT);

        var terms = Panel(screen, "Who may join", WindowSize.Medium, out screen.mGuildEditEntryConditions);
        (screen.mEntryLevelPulldown, screen.mEntryPolicyPulldown) = (Choice(terms, "Level"), Choice(terms, "Our way"));
        screen.mAutoApprovalOn = Ui.Toggle(terms, "Let everybody in without asking");
        Ui.Space(terms);
        Next(Ui.Footer(terms), "Save");

        var word = Panel(screen, "A word to seekers", WindowSize.Medium, out screen.mGuildEditInviteMessage);
        (screen.mInputInviteMessage, screen.mSubmit_EditInviteMessageButton) = (Words(word, "What is the guild like?", 80), Next(Ui.Footer(word), "Save"));

        var invite = Panel(screen, "Call for members", WindowSize.Medium, out screen.mGuildEntryInvite);
        screen.mTargetChannelText = Pair(invite, "Everybody will read this in the chat’s channel");
        screen.mInputEntryInviteMessage = Words(invite, "Why should they come?", 80).Named("Invitation");
        var calling = Ui.Footer(invite);
        var channels = screen.Popup(Chat.Talk.ChannelChoice);
        Ui.Button(calling, "Another channel", icon: Sign.Swap).Leads(channels, "Create");
        channels.Link("Destroyed", pins, PIN_CHANNEL);
        screen.mSubmit_EntryInviteButton = Next(calling, "Call out");

        var role = Panel(screen, "Role", WindowSize.Medium, out screen.mGuildChangeRole);
        Member(Ui.Line(role), 72);
        var roles = Ui.Tabs(role, "Member", "Deputy", "Master");
        (screen.mChangeRoleToggle_Member, screen.mChangeRoleToggle_SubMastar, screen.mChangeRoleToggle_Mastar) = (roles[0], roles[1], roles[2]);
        Ui.Space(role);
        Next(Ui.Footer(role), "Appoint");

        Listing(screen);
        return top.GameObject;

        VIDA_Button Next(Component line, string text) => Onward(line, text).Leads(pins, PIN_NEXT);

        void BoardQuestion(int asked, string text, int yes, int no)
        {
            var question = pins.Link(asked, screen.Node<FlowNode_YesNoDialog>(n => n.Text = text), "Open");
            question.Link("Yes", pins, yes);
            question.Link("No", pins, no);
        }
    }

    /// <summary>One of the windows of the screen of commands. Its cross goes a step back, unless something else is said.</summary>
    private static RectTransform Panel(GuildCommand screen, string title, WindowSize size, out GameObject panel, Action? close = null)
    {
        var window = Ui.Window(title, size).Plays(Motions.Dialog());
        window.SetParent(screen.Transform, false);
        Ui.Header(window, title);
        Ui.Button(window.Find("Frame")!, "", icon: Sign.X).Named("Close").GoesBack().Place(Align.UpperRight, 8, 18, 48, 46).Click(close ?? screen.Back);
        panel = window.Hidden().GameObject;
        return window;
    }
}
