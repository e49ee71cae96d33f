namespace VIDA;

/// <summary>A quest may have several maps: who wins one goes on to the next.</summary>
public sealed partial class BattleCore
{
    public void IncrementMap()
    {
        using var call = Enter(new(BattleStep.NextMap));
        DebugAssert(!IsBattleFlag(EBattleFlag.MapStart), "マップ未開始のみコール可");
        mMapIndex++;
    }

    /// <summary>Begins the map on which the battle was put away, in place of the first.</summary>
    internal void TakeUpMap(int index)
    {
        if (index == mMapIndex || (uint)index >= (uint)mMap.Count) return;
        SetBattleFlag(EBattleFlag.MapStart, false);
        mMapIndex = index;
        MapStart();
    }

    // What decided the last map counts no more, and the party stands where this one begins. The fallen get places too, for whoever revives them.
    private void Arrive()
    {
        (mWinTriggerCount, mLoseTriggerCount) = (0, 0);
        var map = CurrentMap!;
        var places = new Queue<UnitSetting>(map.PartyUnitSettings ?? []);
        UnitSetting? place = null;
        Unit[] party = [.. mPlayer.Where(unit => !unit.IsSub && !IsOfThisMap(unit)).OrderBy(static unit => unit.IsDead)];
        foreach (var unit in party)
        {
            if (places.Count > 0) place = places.Dequeue();
            unit.NotifyNextMap(place);
        }
        foreach (var unit in party) PutNear(unit, unit.x, unit.y);

        bool IsOfThisMap(Unit unit) => unit.SettingNPC is { } own && map.NPCUnitSettings?.Contains(own) == true;
    }
}
