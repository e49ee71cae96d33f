namespace VIDA;

public partial class BuffEffect;
