using static VIDA.JSON_ReqTowerResuponse;

namespace Server.Players;

internal sealed partial class PlayerState
{
    public Section<Climb> Climbs { get; } = new("_climbs", static climb => climb.Tower) { Marks = Features.Towers.MarksOf, Moments = [nameof(Climb.FreeAt)] };

    public sealed class Climb
    {
        public string Tower = "";

        /// <summary>How many floors are won on this climb.</summary>
        public int Floors;
        public byte Round;

        /// <summary>From when on healing costs nothing.</summary>
        public long FreeAt;
        public Json_TowerPlayerUnit[] Wounds = [];

        /// <summary>What the last defeat has left of the floor's enemies.</summary>
        public Json_TowerEnemyUnit[]? Foes;

        /// <summary>Who was drawn for the floor to be won.</summary>
        public VIDA.RandDeckResult[]? Drawn;
        public Json_RankStatus Counts = new();

        /// <summary>The tasks of the floor to be won: which are done, and what counts towards them from try to try.</summary>
        public int[] Tasks = [], TaskCounts = [];

        /// <summary>What each floor has cost, on the climb on which it was fought last.</summary>
        public Dictionary<string, FloorCounts> OnFloors = [];
    }

    public sealed class FloorCounts : VIDA.ReqTowerFloorRanking.Json_Score
    {
        public byte Round;
    }
}
