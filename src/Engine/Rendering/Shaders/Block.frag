// The toy shader with strain colours and cracks around up to four points.
#define TENSION
uniform vec4 _TensionPointA; uniform vec4 _TensionPointB; uniform vec4 _TensionPointC; uniform vec4 _TensionPointD;
uniform vec4 _TensionPower = vec4(0.);          // at each point, from 0 to 1
uniform float _CracksPower = 0.;
#include Toy.frag
