/*
 * Lets items, cards and runes pass through the result screen as one type. SetupDropItemData notes
 * the kind and then fills the matching data: the inherited item fields, or a card made for
 * display. A rune is an item with its RuneData attached by a second call, so its kind stays Item.
 */
namespace VIDA;

public partial class QuestResult
{
    /// <summary>Something found, as screens show it: an item, or a card.</summary>
    public class DropItemData : ItemData
    {
        public bool mIsSecret;
        private EBattleRewardType mBattleRewardType = EBattleRewardType.Item;
        private ConceptCardData? mConceptCardData;
        private RuneData? mRuneData;

        public EBattleRewardType BattleRewardType => mBattleRewardType;
        public bool IsItem => mBattleRewardType == EBattleRewardType.Item;
        public bool IsConceptCard => mBattleRewardType == EBattleRewardType.ConceptCard;
        public ItemParam? itemParam => Param;
        public ItemData itemData => this;
        public ConceptCardParam? conceptCardParam => mConceptCardData?.Param;
        public ConceptCardData? conceptCardData => mConceptCardData;
        public RuneData? runeData => mRuneData;

        public void SetupDropItemData(EBattleRewardType rewardType, long iid, string iname, int num)
        {
            // Must come first, since IsItem and IsConceptCard below read it.
            mBattleRewardType = rewardType;
            if (IsItem) Setup(iid, iname, num);
            if (!IsConceptCard) return;
            mConceptCardData = ConceptCardData.CreateConceptCardDataForDisplay(iname);
            // Cards pass by Setup, which gives items their number, so theirs is set here.
            SetNum(num);
        }

        public void SetupConceptCard(string iname, int num) => SetupDropItemData(EBattleRewardType.ConceptCard, 0, iname, num);
        public void SetupDropRuneData(RuneData data) => mRuneData = data;
    }
}
