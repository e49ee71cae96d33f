namespace VIDA;

public partial class StatusParam;
