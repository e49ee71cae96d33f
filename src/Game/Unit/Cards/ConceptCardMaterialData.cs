namespace VIDA;

public partial class ConceptCardMaterialData;
