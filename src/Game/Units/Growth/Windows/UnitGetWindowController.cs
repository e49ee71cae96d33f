using System.Collections;

namespace VIDA;

/// <summary>Presents those who have come, one after the other. It sits on whatever waits for that.</summary>
public class UnitGetWindowController : Component
{
    public bool IsEnd { get; private set; }

    /// <param name="rewards">If nobody is named, those who came with the last reward.</param>
    public void Init(UnitGetParam? rewards = null)
    {
        var units = (rewards ?? GlobalVars.UnitGetReward)?.Params.FindAll(static found => found.ItemType == EItemType.Unit) ?? [];
        (GlobalVars.UnitGetReward, GlobalVars.SelectUnitTicketDataValue) = (null, null);
        IsEnd = units.Count == 0;
        if (!IsEnd) StartTask(SpawnEffectAsync(units));
    }

    private IEnumerator SpawnEffectAsync(List<UnitGetParam.Set> units)
    {
        yield return GachaDownloads.Of(units.Select(static found => found.UnitParam).OfType<UnitParam>(), [], []);
        foreach (var found in units) yield return UnitGetWindow.Show(found.ItemId, this, found.IsConvert, found.ConvertPieceNum);
        IsEnd = true;
    }
}
