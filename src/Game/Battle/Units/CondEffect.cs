namespace VIDA;

public partial class CondEffect;
