namespace VIDA;

public partial class BattleCore
{
    [Wire]
    public partial class Json_BtlDrop
    {
        public EBattleRewardType dropItemType { get; }
        public string iname;
        public string itype;
        public int gold;
        public int num;
        public int secret;
    }
}
