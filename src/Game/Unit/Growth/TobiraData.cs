namespace VIDA;

public partial class TobiraData;
