using Content.Home;
using Content.Shops;
using Place = VIDA.MissionPlace;

namespace Content.Missions;

/// <summary>Which room lies behind each place that missions, banners, posters and the newspaper lead to.</summary>
internal static class Ways
{
    private static readonly (string Room, Place[] Places)[] Known =
    [
        ("QuestList", [Place.Quest, Place.Elite]),
        (Quests.EventRoom.Name, [Place.Event, Place.CombatPowerQuest]),
        (Expeditions.ExpeditionRoom.Name, [Place.Adventure]),
        (Quests.TaleRoom.Name, [Place.CharacterQuest]),
        (Events.SagaRooms.Advance, [Place.Advance]),
        (Events.SagaRooms.Genesis, [Place.Genesis]),
        (Events.SagaRooms.Points, [Place.PointQuest, Place.PointQuestTop]),
        (Events.SagaRooms.Ordeals, [Place.Ordeal]),
        (Summons.KilnRoom.Name, [Place.Gacha]),
        ("UnitList", [Place.Units, Place.UnitLevel, Place.UnitJob, Place.Ability, Place.AbilitySet, Place.Equipment]),
        (Artifacts.Forge.Name, [Place.ArtifactTransmute, Place.ArtifactStrength, Place.ArtifactEvolve, Place.ArtifactLevel]),
        (Cards.CardRoom.Name, [Place.Cards]),
        (Shops.MarketRoom.Name,
            [Place.Shop, Place.BuyGold, Place.ShopTabi, Place.ShopKimagure, Place.ShopMonozuki, Place.ShopTour, Place.ShopPieces, Place.ShopArtifact, Place.ShopEvent, Place.ShopLimited]),
        (Guilds.GuildRoom.Name, [Place.Guild, Place.ShopPort]),
        (Guilds.RaidRoom.Name, [Place.GuildRaid]),
        (Raids.HuntRoom.Name, [Place.Raid]),
        (Friends.InnRoom.Name, [Place.Friends]),
        (Multiplayer.CoopBoard.Name, [Place.Multi, Place.ShopMulti]),
        (Multiplayer.VersusHall.Name, [Place.Versus]),
        (Arena.ArenaRoom.Name, [Place.Arena, Place.ShopArena]),
        (Arena.DuelRoom.Name, [Place.Duel]),
        (Towers.TowerRoom.Name, [Place.Tower]),
        (Towers.CrewTowerRoom.Name, [Place.MultiTower]),
        (MissionRoom.Name, [Place.Tips, Place.BeginnerQuest]),
    ];

    /// <summary>Places without a room of their own: windows, and the town itself.</summary>
    private static readonly Place[] Windows = [Place.Nowhere, Place.Link, Place.Home, Place.News, Place.Review, Place.Account, Place.SignIn];

    /// <summary>The places that lead nowhere: their room is missing here, or in the game.</summary>
    public static IEnumerable<Place> Lost => Enum.GetValues<Place>().Except(Windows).Where(static place => RoomOf(place) is not { } room || !Rooms.Has(room));

    public static string? RoomOf(Place place) => Array.Find(Known, known => known.Places.Contains(place)).Room;

    /// <summary>Links all shortcuts of a screen.</summary>
    /// <param name="pages">The room's pages, if the screen is in it.</param>
    public static void Connect(Component screen, MissionPages? pages)
    {
        foreach (var way in ShortcutAttribute.Of(screen))
        {
            switch (way.Places[0])
            {
                case Place.Nowhere or Place.Link: break;
                case Place.BeginnerQuest:
                    var practice = screen.Pins().Link(way.PinID, screen.Node<FlowNode_SetGoToBeginnerQuest>(), "SetTrue");
                    if (pages is null) practice.Link(ToPage(screen, MissionPages.Page.Tips), "Set");
                    else practice.Link(pages.Pins(), (int)MissionPages.Page.Tips);
                    break;
                case Place.Tips when pages is not null: screen.Pins().Link(way.PinID, pages.Pins(), (int)MissionPages.Page.Tips); break;
                case Place.Tips: screen.Pins().Link(way.PinID, ToPage(screen, MissionPages.Page.Tips), "Set"); break;
                case Place.Account or Place.SignIn: screen.Pins().Link(way.PinID, screen.Popup(Account.Screen), "Create"); break;
                case Place.News: screen.Pins().Link(way.PinID, screen.Opener(News.Crier.Paper), "Create"); break;
                case Place.Review: screen.Pins().Link(way.PinID, AsksForReview(screen)); break;
                case Place.ShopLimited: screen.Pins().ToMarket(way.PinID, EShopType.Limited); break;
                case Place.ShopEvent: screen.Pins().ToMarket(way.PinID, EShopType.Event); break;
                case Place.ShopPieces: screen.Pins().ToMarket(way.PinID, EShopType.Kakera); break;
                case var place: screen.Pins().Link(way.PinID, Trigger(screen, RoomOf(place) is { } room ? Rooms.Way(room) : Rooms.Return)); break;
            }
        }
    }

    /// <summary>Its input 1 asks whether the player has told others of the game, and counts that.</summary>
    public static FlowNode AsksForReview(Component on)
    {
        var ask = on.Node<FlowNode_RegisterGreview>().Ignores("Failed");
        ask.Link("Success", on.Node<FlowNode_TrophyCounter>()).Link(on.Message("sys.REVIEW_THANKS"));
        return ask;
    }

    /// <summary>Its input 1 leads from elsewhere to a page of the room.</summary>
    public static FlowNode_Variable ToPage(Component from, MissionPages.Page page)
    {
        var note = from.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (MissionPages.Wanted, page.ToString()));
        note.Link("Assigned", Trigger(from, Rooms.Way(MissionRoom.Name)));
        return note;
    }

    /// <summary>The same for an output. Answers what leads there.</summary>
    public static FlowNode LeadsToPage(this FlowNode from, PinRef output, MissionPages.Page page)
    {
        from.Link(output, ToPage(from, page), "Set");
        return Trigger(from, Rooms.Way(MissionRoom.Name));
    }

    /// <summary>Its input 101 leads from elsewhere to a tab of the records.</summary>
    public static FlowNode_SetTrophyType ToRecords(Component from, TrophyCategorys tab)
    {
        var type = from.Node<FlowNode_SetTrophyType>();
        type.Link(from.Node<FlowNode_SetTrophyTabFocus>(n => n.SelectedTrophyCategory = tab))
            .Link(Trigger(from, Rooms.Way(MissionRoom.Name)));
        return type;
    }

    private static FlowNode_TriggerGlobalEvent Trigger(Component on, string name) =>
        on.GameObject.GetAll<FlowNode_TriggerGlobalEvent>().FirstOrDefault(n => n.EventName == name) ?? on.Raising(name);
}
