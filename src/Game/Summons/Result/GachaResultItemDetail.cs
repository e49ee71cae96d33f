/*
 * Shows an item result just as GachaResultDetail does, adding nothing.
 */
namespace VIDA;

public class GachaResultItemDetail : GachaResultDetail;
