/*
 * Tells how many shards the player still needs for the unit they belong to. UpdateValue looks up
 * the bound result whenever the panel is enabled or refreshed, and Describe picks the text.
 */
namespace VIDA;

/// <summary>What a unit's shards are good for: to win the unit, or to awaken it further.</summary>
public class GachaResultPieceDetail : Widget, IGameParameter
{
    /// <summary>Hidden for all other items.</summary>
    public Label? PieceInfo;

    public void UpdateValue()
    {
        var unit = DataSource.FindDataOfClass<GachaDropData>(GameObject, null)?.PieceUnit;
        GameUtility.SetGameObjectActive(PieceInfo, unit is not null);
        if (unit is not null) GameUtility.SetText(PieceInfo, Describe(unit, Player.FindUnitDataByUnitID(unit.iname)));
    }

    protected override void OnEnable() => UpdateValue();

    private static string Describe(UnitParam unit, UnitData? owned)
    {
        if (owned is not null && owned.AwakeLv >= owned.GetAwakeLevelCap()) return LocalizedText.Get("sys.KILN_SHARDS_DONE", unit.name);
        // A player without the unit needs its unlock count, an owner the count for awakening it.
        // With 50 needed and 30 held it is 20; at 0 or less there are enough.
        int missing = (owned?.GetAwakeNeedPieces() ?? unit.GetUnlockNeedPieces()) - Player.GetItemAmount(unit.piece);
        if (missing <= 0) return LocalizedText.Get(owned is null ? "sys.KILN_SHARDS_CAN_JOIN" : "sys.KILN_SHARDS_CAN_AWAKEN", unit.name);
        return LocalizedText.Get(owned is null ? "sys.KILN_SHARDS_JOIN" : "sys.KILN_SHARDS_AWAKEN", missing, unit.name);
    }
}
