/*
 * Builds three windows: the units the player lends, what they have earned, and the ranking of the
 * most borrowed. The first is driven by events: buttons and the unit list reach window.OnEvent
 * through FlowNode_EventCall, and the window's pins lead to the requests that save. A chosen unit
 * is saved at once, while cleared places wait for Done. Places builds the line of slots and also
 * serves the profiles of other players. User and Ranked build the rows of the ranking.
 */
using Content.Cards;
using Content.Units;
using static Content.Kit.RoomParts;
using static VIDA.SupportSettingRootWindow;

namespace Content.Friends;

/// <summary>The units that the player lends, what they have earned, and whose are borrowed most.</summary>
internal static class Lending
{
    [Tree("UI/Friends/Lending")]
    public static GameObject Screen()
    {
        var window = Ui.Dialog<SupportSettingRootWindow>("Lending", WindowSize.Large);
        Ui.Header(window, "Units you lend", exit: "Closed"); // leaves what was cleared as it was
        Ui.Text(window, "Others pay you gold to take one of these along. The first may be anybody; the rest are one of each element.", TextLook.Secondary, Align.MiddleCenter);
        // Places also sets window.m_UnitElementList, so it has to run before the cards are hung on
        // that list below. The position in the array is the number that Choose gets: 0 for the
        // place that takes anybody, 1 and up for the elements.
        var places = Places(window, 116);
        foreach (var (element, place) in places.Index()) Ui.Press(place).Click(window.Choose, element);
        window.m_UnitElementList!.mConceptCards = [.. places.Select(Card)];
        Ui.Space(window);
        // By this binding the keys that Call sends, such as REMOVEALL or SET, reach the window.
        window.GameObject.Add<EventCall>().Events.Bind(window.OnEvent);
        var footer = Ui.Footer(window);
        window.ClearButton = Ui.Button(footer, "Clear").Size(width: 180).Leads(Call("REMOVEALL")).WhyNot("The first place always has somebody, and the others are empty.");
        Ui.Button(footer, "Earnings", ButtonKind.Cobalt).Size(width: 180).Leads(window.Popup(Earnings), "Create");
        Onward(footer, "Done").Click("LENDING_CLOSE");
        // An emptied place is not sent off here, unlike a chosen unit; that waits for Done.
        window.Hearing("UNITLIST_EMPTIED").Link(Call("REMOVE"));

        window.AtDressedStart(window.Node<FlowNode_ReqSupport>(n => n.m_TargetWindow = window)
            .Ignores(FlowNode_ReqSupport.OUTPUT_SUPPORT_SUCCESS, FlowNode_ReqSupport.OUTPUT_SUPPORT_FAILED));
        var (pins, save) = (window.Pins(), window.Node<FlowNode_ReqSupportSet>(n => n.m_TargetWindow = window));
        // Done asks the window whether anything has changed. If not, it closes at once; otherwise
        // the change is saved first, and the window closes only when that succeeds.
        window.Event("LENDING_CLOSE").Link(pins, INPUT_CHANGE_SUPPORT).Link(OUTPUT_CHANGE_SUPPORT_NONE, window.Exit("Closed"));
        pins.Link(OUTPUT_CHANGE_SUPPORT_SET, save).Link(FlowNode_ReqSupportSet.OUTPUT_SUPPORT_SET_SUCCESS, window.Exit("Closed"));
        // After a failed save the window stays open: a message comes first, and when it is done
        // the places are refreshed. The node is kept because the other save below fails in the
        // same way.
        var failed = save.Link(FlowNode_ReqSupportSet.OUTPUT_SUPPORT_SET_FAILED, window.Message("sys.INN_NOT_LENT"));
        failed.Link("Done", pins, INPUT_REFRESH);

        // Saved at once: only a unit that is lent has an outfit to which a card can be added.
        var keep = window.Hearing(Units.UnitList.Chosen).Link(Call("SET")).Link(window.Node<FlowNode_ReqSupportSet>(n => n.m_TargetWindow = window));
        // This save has a node of its own, since the success of the other closes the window and
        // this one must leave it open. The ids are brought into line before the refresh.
        keep.Link(FlowNode_ReqSupportSet.OUTPUT_SUPPORT_SET_SUCCESS, Call("SYNC_SUPPORT_IDS")).Link(pins, INPUT_REFRESH);
        keep.Link(FlowNode_ReqSupportSet.OUTPUT_SUPPORT_SET_FAILED, failed);
        return window.GameObject;

        FlowNode_EventCall Call(string key) => window.Node<FlowNode_EventCall>(n => n.Key = key);
    }

    /// <summary>The card that a lent unit carries, which may be another than at home.</summary>
    private static GenericSlot Card(Image place)
    {
        // The slot comes back hidden, so a place shows no card until something reveals it. The
        // picture is what one presses, so a tap on the card is told apart from one on the place
        // beneath.
        var slot = Ui.Make<GenericSlot>(place, "Card").Place(Align.LowerRight, 10, -10, 52, 52);
        var card = slot.GameObject.Add<ConceptCardSlot>();
        card.Icon = CardParts.Picture<ConceptCardIcon>(slot, 52).Named("LentCard").Place(Align.MiddleCenter, 0, 0, 52, 52);
        var empty = Ui.Panel(card.Icon, Plate.Inset, 0).Over(card.Icon).Cover(6, 6, 6, 6);
        Ui.Icon(empty, Sign.Star).Cover(8, 8, 8, 8).Colored(Skin.Line);
        (card.SettableIcon, slot.SelectButton) = (empty.GameObject, Ui.Press(card.Icon));
        return slot.Hidden();
    }

    /// <summary>
    /// Players and units have a tab, a list and a row template each, and the window is given all
    /// six. The player's own row is built last and stands outside both lists.
    /// </summary>
    [Tree("UI/Friends/Ranking")]
    public static GameObject Ranking()
    {
        var window = Ui.Dialog<SupportRankingWindow>("SupportRanking", WindowSize.Medium);
        Ui.Header(window, "Most borrowed", exit: "Closed");
        var top = Ui.Line(window);
        window.mTitleText = Ui.Text(top, "", TextLook.Secondary).Grow();
        var tabs = Ui.Tabs(Ui.Line(top).Size(width: 300), "Players", "Units");
        (window.mTabUser, window.mTabUnit) = (tabs[0].GameObject, tabs[1].GameObject);
        var (users, units) = (Ui.List(window, gap: 6), Ui.List(window, gap: 6));
        (window.mUserParent, window.mUnitParent) = (users.GameObject, units.GameObject);
        var user = User(users);
        // The row's own object goes along with the click, here and on the guild button, so that
        // the window can tell whose row was pressed.
        window.mUserTemplate = Ui.Press(user).Click(window.OnUserClick, user.GameObject).GameObject;
        var guild = Ui.Button(user, "", size: ButtonSize.Small, icon: Sign.Guild).Named("TheirGuild");
        guild.Click(window.OnGuildClick, user.GameObject).Leads(window.PopupWithValues(Guilds.GuildRoom.Details), "Create");
        Ui.LevelLock(guild, UnlockTargets.Guild);
        user.GuildButton = guild.GameObject;
        var unit = Ranked<SupportRankingUnitList>(units, out var words);
        unit.InChildren<UnitIcon>()!.WithoutLevel();
        var job = Ui.Line(words, 6);
        Ui.Icon(job, ParameterTypes.UNIT_JOBICON, 24);
        unit.mJobName = Ui.Text(job, "", TextLook.Secondary);
        window.mUnitTemplete = unit.GameObject;
        window.mPlayerInfo = User(window).GameObject;
        window.mPlayerInfo.Get<Image>()!.Sprite = Skin.Of(Plate.Row_Chosen);
        window.AtStart().Link(window.Node<FlowNode_ReqSupportRanking>());
        // A selected player opens in the same profile as a speaker in chat, from which they can be
        // blocked or befriended.
        window.Pins().Link(SupportRankingWindow.OUTPUT_SELECT_USER, window.Popup(Profiles.Speaker), "Create");
        return window.GameObject;
    }

    /// <summary>The seven places in a line, each with the sign of its element while it is empty.</summary>
    public static Image[] Places(SupportSettingRootWindow window, float side)
    {
        // The line carries the list that the window works on; a second call for the same window
        // would put a new one in its place.
        var line = Ui.Line(window, 14, Align.MiddleCenter);
        window.m_UnitElementList = line.GameObject.Add<SupportElementList>();
        // Collected into an array at once, because Select builds a place each time it is run
        // through; going through it lazily here and again below would make every place twice.
        Image[] places = [.. Enumerable.Range(0, SupportData.Slots).Select(element =>
        {
            // A side of 116 gives a place of 128 by 132, a side of 92 one of 104 by 108. Place 0
            // belongs to no element and gets the star; the others take the sign of their own
            // number.
            var place = Ui.Panel(line, Plate.Card, 0).Named("Lent" + (EElement)element).Size(side + 12, side + 16);
            Ui.Image(place, element == 0 ? Skin.Of(Emblem.Star) : Skin.Elements[element]).Place(Align.MiddleCenter, 0, 2, 44, 44).Color = Color.White with { A = 0.55f };
            var face = UnitParts.Face(place, side).Place(Align.MiddleCenter, 0, 2, side, side).Hidden();
            // The face starts hidden above the faint sign. Entered in the values as "face", it can
            // be found again by that name.
            place.Values().list.list.Add(new SerializeValue("face", face.GameObject) { group = 1 });
            return place;
        })];
        window.m_UnitElementList.m_SupportUnits = [.. places.Select(static place => place.GameObject)];
        return places;
    }

    /// <summary>
    /// One row is built and serves as the template. Its texts stay empty until there is an answer
    /// to the request made at the start; only mTextForm begins with words, for a place where nobody
    /// is lent.
    /// </summary>
    [Tree("UI/Friends/Earnings")]
    private static GameObject Earnings()
    {
        var window = Dialog<SupportSettingUsedWindow>("Earnings", "Earnings", WindowSize.Medium);
        var row = Ui.Row<SupportSettingUsedList>(Ui.List(window, gap: 6));
        row.mElement = Ui.Image<ImageArray>(row).Size(34, 34);
        // The star takes the place of the first sign, so that an index means the same as in
        // Places: 0 for anybody, then the elements in order.
        row.mElement.Images = [Skin.Of(Emblem.Star), .. Skin.Elements.Skip(1)];
        row.mLevel = UnitParts.Face(row, 62).GameObject;
        var dates = Ui.Stack(row, 0);
        row.mTextTimes = Ui.Text(dates, "", TextLook.Heading);
        var line = Ui.Line(dates, 16);
        (row.mTextForm, row.mTextLast) = (Ui.Text(line, "Nobody is lent here.", TextLook.Secondary), Ui.Text(line, "", TextLook.Secondary));
        Ui.Icon(row, Emblem.Coin);
        row.mTextGold = Ui.Text(row, "", TextLook.Name, Align.MiddleRight);
        window.mTemplete = row.GameObject;
        window.AtStart().Link(window.Node<FlowNode_ReqSupportUsed>());
        return window.GameObject;
    }

    /// <summary>
    /// Ranked gives a row with a plain name. A player also has a title beside it, so the name is
    /// built anew in a line of its own, which is added last and therefore moved to the top.
    /// </summary>
    private static SupportRankingUserList User(EngineObject parent)
    {
        var row = Ranked<SupportRankingUserList>(parent, out var words);
        var name = Ui.Line(words, 8);
        name.Transform.SiblingIndex = 0;
        words.Get<ColumnLayout>()!.Spacing = 4; // a title is taller than its line
        // The old label has to go before mName is given the new one, for then the row no longer
        // points to it. It goes at once, so that the row has a single name when it becomes a
        // template.
        Objects.DestroyNow(row.mName!.GameObject);
        (row.mName = Ui.Text(name, "", TextLook.Heading)).Wrap = false;
        Missions.MissionRoom.Title(name, AwardItem.PlayerType.AwardParam);
        var facts = Ui.Line(words, 14);
        row.mLevel = Pair(facts, "Level", TextLook.Strong);
        // The guild's name and the words for having none share a line without a gap, as one stands
        // in for the other.
        var guild = Ui.Line(facts, 0);
        (row.mGuildName, row.mGuildNone) = (Ui.Word(guild, "", TextLook.Secondary), Ui.Word(guild, "No guild", TextLook.Secondary).GameObject);
        row.mOverGold = Ui.Text(row, "+", TextLook.Name).GameObject;
        return row;
    }

    /// <summary>
    /// Sets the look that players and units share, a face of 60 and a coin of 24. Through words the
    /// caller gets the column to which it adds lines of its own.
    /// </summary>
    private static T Ranked<T>(EngineObject parent, out Component words) where T : SupportRankingRow =>
        Rankings.Row<T>(parent, out words, static row => UnitParts.Face(row, 60), static row => Ui.Icon(row, Emblem.Coin, 24));
}
