namespace VIDA;

public partial class TokkouValue;
