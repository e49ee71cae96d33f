namespace VIDA;

public partial class BattleBonusParam;
