using Content.Home;
using Place = VIDA.MissionPlace;

namespace Content.Missions;

/// <summary>Which room lies behind each place that a mission leads to.</summary>
internal static class Ways
{
    private static readonly (string Room, Place[] Places)[] Known =
    [
        ("QuestList", [Place.Quest, Place.Elite]),
        ("Events", [Place.Event]),
        (Expeditions.ExpeditionRoom.Name, [Place.Adventure]),
        (Outings.TaleRoom.Name, [Place.CharacterQuest]),
        (Outings.SagaRooms.Advance, [Place.Advance]),
        (Outings.SagaRooms.Genesis, [Place.Genesis]),
        (Outings.SagaRooms.Points, [Place.PointQuest, Place.PointQuestTop]),
        (Outings.SagaRooms.Ordeals, [Place.Ordeal]),
        (Summon.KilnRoom.Name, [Place.Gacha]),
        ("UnitList", [Place.Units, Place.UnitLevel, Place.UnitJob, Place.Ability, Place.AbilitySet, Place.Equipment]),
        ("Shop", [Place.Shop, Place.ShopTabi, Place.ShopKimagure, Place.ShopPieces]),
        (Guilds.GuildRoom.Name, [Place.Guild]),
        ("GuildRaid", [Place.GuildRaid]),
        (Contests.HuntRoom.Name, [Place.Raid]),
        (Inn.InnRoom.Name, [Place.Friends]),
        (Coop.CoopBoard.Name, [Place.Multi]),
        ("Arena", [Place.Arena]),
        ("Duel", [Place.Duel]),
        ("Tower", [Place.Tower]),
        (Contests.CrewTowerRoom.Name, [Place.MultiTower]),
    ];

    /// <summary>Links all shortcuts of a screen. A place that has no room leads home.</summary>
    /// <param name="pages">The room's pages, if the screen is in it.</param>
    public static void Connect(Component screen, MissionPages? pages)
    {
        foreach (var way in ShortcutAttribute.Of(screen).Where(static way => !way.Places.Contains(Place.Nowhere) && !way.Places.Contains(Place.Link)))
        {
            if (!way.Places.Contains(Place.Tips)) screen.Pins().Link(way.PinID, Trigger(screen, EventFor(way)), 100);
            else if (pages is not null) screen.Pins().Link(way.PinID, pages.Pins(), (int)MissionPages.Page.Tips);
            else screen.Pins().Link(way.PinID, ToPage(screen, MissionPages.Page.Tips), 1);
        }
    }

    /// <summary>Its input 1 leads from elsewhere to a page of the room.</summary>
    public static FlowNode_Variable ToPage(Component from, MissionPages.Page page)
    {
        var note = from.Node<FlowNode_Variable>(n => (n.Name, n.Value) = (MissionPages.Wanted, page.ToString()));
        note.Link(9, Trigger(from, Rooms.Way(MissionRoom.Name)), 100);
        return note;
    }

    private static string EventFor(ShortcutAttribute way) =>
        Array.Find(Known, known => known.Places.Intersect(way.Places).Any() && Rooms.Has(known.Room)).Room is { } room ? Rooms.Way(room) : Rooms.Return;

    private static FlowNode_TriggerGlobalEvent Trigger(Component on, string name) =>
        on.GameObject.GetAll<FlowNode_TriggerGlobalEvent>().FirstOrDefault(n => n.EventName == name) ?? on.Node<FlowNode_TriggerGlobalEvent>(n => n.EventName = name);
}
