namespace VIDA;

public partial class ConceptCardData;
