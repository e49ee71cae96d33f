namespace VIDA;

/// <summary>An answer lacks what it must hold.</summary>
public class InvalidJSONException : Exception;
