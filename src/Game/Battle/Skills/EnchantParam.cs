namespace VIDA;

public partial class EnchantParam;
