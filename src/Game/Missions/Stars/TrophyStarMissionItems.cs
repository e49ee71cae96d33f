/*
 * Shows one treasure of a star track; the daily and weekly classes differ in the Track they read,
 * and the daily one adds a picture. SetItem fixes the place in the list and the click action, then
 * calls Refresh, which works out the look. The item keeps no star data of its own, so calling
 * Refresh again is enough after the player's stars change.
 */
using System.Globalization;

namespace VIDA;

/// <summary>A treasure in one of three looks: out of reach, ready, or opened.</summary>
public abstract class TrophyStarMissionItem : Component
{
    public Label? StarCount;
    public GameObject? GoUnachieved, GoCanReceive, GoReceived;
    public Button? ButtonUnachieved, ButtonCanReceive, ButtonReceived;

    public int Index { get; private set; }

    protected abstract PlayerData.TrophyStarMission.StarMission? Track { get; }

    /// <summary>
    /// Null when the track or its master data is missing, or when Index lies past the last
    /// treasure.
    /// </summary>
    protected TrophyStarMissionParam.StarSetParam? Set => Track?.TsmParam?.StarSetList.ElementAtOrDefault(Index);

    public void SetItem(int index, Action? chosen)
    {
        if (index < 0) return;
        Index = index;
        // The three buttons share one action, so a treasure can be picked in whichever look it
        // has. Actions add up when this is called again.
        foreach (var button in new[] { ButtonUnachieved, ButtonCanReceive, ButtonReceived })
            if (chosen != null) button.OrNull()?.Clicked.Add(chosen);
        Refresh();
    }

    /// <summary>A place for which the track has no treasure stays empty.</summary>
    public virtual void Refresh()
    {
        var set = Set;
        // A comparison with null is false, so without a treasure both flags are false and the
        // three looks are off. With one, just one look is on: at 5 stars, a treasure that needs 5
        // is ready until it is received.
        bool isReceived = set != null && Track!.IsReceived(Index), isReached = Track?.StarNum >= set?.RequireStar;
        GameUtility.SetText(StarCount, set?.RequireStar.ToString(CultureInfo.InvariantCulture) ?? "");
        GameUtility.SetGameObjectActive(GoReceived, isReceived);
        GameUtility.SetGameObjectActive(GoCanReceive, !isReceived && isReached);
        GameUtility.SetGameObjectActive(GoUnachieved, set != null && !isReceived && !isReached);
    }
}

public class TrophyStarMissionDailyItem : TrophyStarMissionItem
{
    public ImageArray? IconUnachieved, IconCanReceive, IconReceived;

    protected override PlayerData.TrophyStarMission.StarMission? Track => TrophyStarMissionParam.PlayersDaily;

    public override void Refresh()
    {
        base.Refresh();
        // An index outside the images is passed over and the picture stays as it was.
        int picture = Set?.IconIndex ?? 0;
        foreach (var icon in new[] { IconUnachieved, IconCanReceive, IconReceived })
            if (icon && picture >= 0 && picture < icon!.Images.Length) icon.ImageIndex = picture;
    }
}

public class TrophyStarMissionWeeklyItem : TrophyStarMissionItem
{
    protected override PlayerData.TrophyStarMission.StarMission? Track => TrophyStarMissionParam.PlayersStars?.Weekly;
}
