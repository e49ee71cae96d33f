/*
 * Holds one rank with its score and its limits for turns, deaths, retirements and recoveries;
 * Deserialize copies them, or returns false and changes nothing on null.
 */
namespace VIDA;

/// <summary>The worst figures that still earn this rank.</summary>
public partial class TowerScoreParam
{
    public string Rank;
    public int Score;
    public int TurnCnt;
    public int DiedCnt;
    public int RetireCnt;
    public int RecoverCnt;

    public bool Deserialize(JSON_TowerScoreThreshold? json)
    {
        if (json == null) return false;
        Rank = json.rank;
        Score = json.score;
        TurnCnt = json.turn;
        DiedCnt = json.died;
        RetireCnt = json.retire;
        RecoverCnt = json.recover;
        return true;
    }
}
