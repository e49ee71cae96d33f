namespace VIDA;

public partial class BaseStatus;
