/*
 * Describes a drop as JSON carries it and derives the kind of reward from its texts on each
 * reading.
 */
namespace VIDA;

public partial class BattleCore
{
    [Wire]
    public partial class Json_BtlDrop
    {
        /// <summary>
        /// A missing iname decides first: even with itype "item" the result is None. An itype that
        /// is not listed gives Unknown.
        /// </summary>
        public EBattleRewardType dropItemType => string.IsNullOrEmpty(iname) ? EBattleRewardType.None : itype switch
        {
            "item" => EBattleRewardType.Item,
            "card" => EBattleRewardType.ConceptCard,
            _ => EBattleRewardType.Unknown,
        };

        public string iname;
        public string itype;
        public int gold;
        public int num;
        public int secret;
    }
}
