namespace VIDA;

public partial class JobData;
