namespace VIDA;

public partial class BuffBit;
