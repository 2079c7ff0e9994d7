uniform sampler2D _AO;
