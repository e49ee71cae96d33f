namespace VIDA;

public partial class RuneData;
