using static VIDA.VersusTowerRewardItem.REWARD_TYPE;

namespace VIDA;

/// <summary>What a floor of the belfry brings: to whoever arrives there, or to whoever stands there when the season ends.</summary>
public class VersusTowerRewardItem : Widget
{
    /// <summary>The template of a tile.</summary>
    public GameObject? itemObj;

    /// <summary>On what comes next, and on what the player has already.</summary>
    public GameObject? currentMark, clearMark;

    public enum REWARD_TYPE { Arrival, Season }

    public void Refresh(VersusTowerParam floor, REWARD_TYPE type)
    {
        (VERSUS_ITEM_TYPE Kind, string Iname, int Num)[] rewards = type == Season
            ? [.. (floor.SeasonIteminame ?? []).Select((iname, i) => (floor.SeasonItemType![i], iname, floor.SeasonItemnum![i]))]
            : string.IsNullOrEmpty(floor.ArrivalIteminame) ? [] : [(floor.ArrivalItemType, floor.ArrivalIteminame, floor.ArrivalItemNum)];
        itemObj.OrNull()?.ShowRewards(rewards.Select(static reward => (reward.Kind.AsReward().AsRaidReward(), reward.Iname, reward.Num)));
        int own = Player.VersusTowerFloor, top = Math.Max(Hub.VersusTowerTopFloor, own); // whoever falls keeps what waited above
        GameUtility.SetGameObjectActive(currentMark, rewards.Length > 0 && floor.Floor == (type == Season ? own : top + 1));
        GameUtility.SetGameObjectActive(clearMark, rewards.Length > 0 && type == Arrival && floor.Floor <= top);
    }
}
