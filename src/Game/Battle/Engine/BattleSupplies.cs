namespace VIDA;

/// <summary>Everything that a battle takes from outside besides master data: what its start record only names, and the player's wishes.</summary>
public abstract class BattleSupplies
{
    /// <summary>How many places of a party take the field at once, and how many wait.</summary>
    public readonly record struct PartyShape(int Main, int Reserves);

    public abstract PartyShape Party { get; }
    public abstract IEnumerable<ItemData?> Inventory { get; }

    /// <summary>The other side of a contest, by place.</summary>
    public abstract IEnumerable<UnitData?>? Rivals { get; }

    public abstract bool AutoUsesSkills { get; }
    public abstract bool AutoSeeksTreasure { get; }

    /// <summary>Whether the machine plays for a unit whose player is one of several. Nothing where nobody else plays.</summary>
    public virtual bool? IsLedByMachine(Unit unit) => null;

    /// <summary>What the unit's player lets the machine do.</summary>
    public virtual bool MayAutoUseSkills(Unit unit) => AutoUsesSkills;
    public virtual bool MayAutoSeekTreasure(Unit? unit) => AutoSeeksTreasure;

    public virtual QuestParam? FindQuest(string iname) => GameManager.Instance.FindQuest(iname);

    /// <summary>One of the player's units, as it is fitted out for that kind of party.</summary>
    public abstract UnitData? FindUnit(long iid, PlayerPartyTypes type);

    public abstract UnitData? FindUnit(string iname, PlayerPartyTypes type);

    /// <summary>The text of a map's file.</summary>
    public abstract string? LoadMap(string path);
}

/// <summary>Asks the signed-in player and the game's files, which only the main thread may do.</summary>
public sealed class PlayerSupplies : BattleSupplies
{
    public override PartyShape Party => new(Player.GetPartyCurrent().MAX_MAINMEMBER, Player.GetPartyCurrent().MAX_SUBMEMBER);
    public override IEnumerable<ItemData?> Inventory => Player.Inventory;

    public override IEnumerable<UnitData?>? Rivals => HomeWindow.GetRestorePoint() == RestorePoints.Arena
        ? GlobalVars.SelectedArenaPlayer.Get()?.Unit
        : GlobalVars.SelectedDuelPlayer.Get()?.Units;

    public override bool AutoUsesSkills => !GameUtility.Config_AutoMode_DisableSkill.Value;
    public override bool AutoSeeksTreasure => GameUtility.Config_AutoMode_Treasure.Value && !Player.IsAutoRepeatQuestMeasuring;

    /// <summary>Where several play, each unit goes by its own player's wishes: by this one's, every game would work out another battle.</summary>
    private static SceneBattle? Shared => SceneBattle.Instance.OrNull() is { Battle.Quest.IsMultiAll: true } scene ? scene : null;

    private static PlayerData Player => GameManager.Instance.Player;

    public override bool? IsLedByMachine(Unit unit) => Shared?.IsMultiPlayerAuto(unit);
    public override bool MayAutoUseSkills(Unit unit) => Shared is { } scene ? !scene.IsMultiDisableSkill(unit) : AutoUsesSkills;
    public override bool MayAutoSeekTreasure(Unit? unit) => Shared is { } scene ? scene.IsMultiTreasurePriority(unit) : AutoSeeksTreasure;

    public override UnitData? FindUnit(long iid, PlayerPartyTypes type) => Overwrite(Player.FindUnitDataByUniqueID(iid), type);
    public override UnitData? FindUnit(string iname, PlayerPartyTypes type) => Overwrite(Player.FindUnitDataByUnitID(iname), type);
    public override string? LoadMap(string path) => AssetManager.LoadTextData(path);

    private static UnitData? Overwrite(UnitData? owned, PlayerPartyTypes type) =>
        owned is not null && UnitOverWriteUtility.IsNeedOverWrite(type) ? UnitOverWriteUtility.Apply(owned, type, true) : owned;
}
