namespace VIDA;

public partial class RuneMasterParam;
