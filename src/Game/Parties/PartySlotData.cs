namespace VIDA;

/// <summary>Places of a party as quests lay them out, whatever their number.</summary>
public enum PartySlotIndex
{
    Main1 = 0,
    Main2 = 1,
    Main3 = 2,
    Main4 = 3,
    Main5 = 4,
    Sub1 = 5,
    Sub2 = 6,
    Support = 7,
}

/// <summary>One place of a party in a quest, and who may stand there.</summary>
public class PartySlotData(PartySlotType type, string? unitName, PartySlotIndex index, bool isSettable = false)
{
    private static readonly string[] Labels = ["自由", "出撃不可", "強制出撃", "強制出撃(主人公)", "NPC", "NPC(主人公)"];

    public PartySlotType Type = type;
    public PartySlotIndex Index = index;

    /// <summary>Who is bound to stand here.</summary>
    public string? UnitName = unitName;

    /// <summary>Locked, and yet the player may fill it.</summary>
    public bool IsSettable = isSettable;

    /// <summary>Whether the player chooses who stands here.</summary>
    internal bool IsOpen => Type == PartySlotType.Free || (Type == PartySlotType.Locked && IsSettable);

    internal bool IsNpc => Type is PartySlotType.Npc or PartySlotType.NpcHero;

    /// <summary>One of the player's own units has to stand here.</summary>
    internal bool IsForced => Type is PartySlotType.Forced or PartySlotType.ForcedHero;

    public override string ToString() =>
        $"PartySlotData\n    枠 : {Labels.ElementAtOrDefault((int)Type)}\n    要素 : {Index}\n    ユニット名 : {UnitName}";
}
