namespace VIDA;

/// <summary>A kind of party has no counterpart.</summary>
public sealed class InvalidPartyTypeException : Exception;
