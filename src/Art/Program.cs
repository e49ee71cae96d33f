using Art;

// Makes pictures, figures and sounds: Art ARTIFACTS SOURCES
if (args is not [var artifacts, var sources]) throw new ArgumentException("Usage: Art ARTIFACTS SOURCES");
return new Workshop(artifacts, sources).Run() ? 0 : 1;
