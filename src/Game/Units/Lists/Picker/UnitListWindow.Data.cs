namespace VIDA;

public partial class UnitListWindow
{
    /// <summary>An entry of the list: a unit, somebody who could join, or the one that empties the place.</summary>
    public class Data
    {
        public const string Empty = "empty";

        public string? body;
        public UnitParam? param;
        public UnitData? unit;
        public SupportData? support;
        public bool interactable = true;

        /// <summary>The key of the words that say why not, if more can be said than that.</summary>
        public string? refusal;

        /// <summary>Stands in the place that is being filled.</summary>
        public bool partySelect;
        public int partyMainSlot = -1;

        /// <summary>The first place leads, and the last ones are in reserve.</summary>
        public bool hasRanks;
        public int partySubSlot = -1;

        /// <summary>The days for which the unit still rests from the guild war.</summary>
        public int gvgUsedUnit;

        /// <summary>The first of the teams kept for the guild war that has the unit, or 0.</summary>
        public int gvgPresetNum;

        /// <summary>Another team that already has the unit.</summary>
        public int partyIndex = -1;

        /// <summary>Another form of the same person is in the party.</summary>
        public bool sameUnit;
        public UnitListRootWindow.Tab tabMask;
        public int subSortPriority;

        /// <summary>What campaigns do for the unit's training in the guild, in percent; 0 for nothing.</summary>
        public int guild_training_drop, guild_training_time;
        public bool guild_training_limited;

        /// <summary>Belongs to a group that brings more home from this expedition.</summary>
        public bool bringsMore;

        public Data(string body) => this.body = body;

        public Data(UnitParam param) => this.param = param;

        public Data(UnitData unit) => (this.unit, param) = (unit, unit.UnitParam);

        public int pieceAmount => GameManager.Instance.Player.GetItemAmount(param?.piece);

        /// <summary>Could join: there are enough shards, or more of them can be found now.</summary>
        public bool unlockable => pieceAmount >= param!.GetUnlockNeedPieces() || GameManager.Instance.MasterParam.IsUnlockableUnit(param.unlock_time, TimeManager.ServerTime);

        public long GetUniq() => unit?.UniqueID ?? 0;

        /// <summary>Members of the party show under every tab.</summary>
        public void RefreshTabMask() => tabMask = param == null || partyMainSlot != -1 || partySubSlot != -1
            ? UnitListRootWindow.Tab.ALL
            : UnitListRootWindow.GetTabMask(this);

        /// <summary>Brings the empty entry and the party to the top, in order of their places.</summary>
        public void RefreshPartySlotPriority() => subSortPriority = body == Empty ? int.MinValue
            : partyMainSlot != -1 ? partyMainSlot - 100
            : partySubSlot != -1 ? partySubSlot - 50
            : 0;
    }
}
