namespace VIDA;

public partial class TokkouParam;
